/*
 * Draws one button for each entry of `BUTTONS` and runs the entry's function on a press. The
 * functions from `messages` push a fixed message through the table's own message handling, so a
 * press acts on the running app's table and not on a copy. The last entry sends nothing: it prints
 * the table's state, which helps to compare it before and after a message.
 */
import { rootStore } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { DimmingSurface } from '@platform/ui/touchables';
import { StyleSheet, View } from 'react-native';
import * as messages from './messages';

/**
 * The key is both the label and the React key. The functions go straight to `onPress`, so each has
 * to work without arguments; one with parameters needs a wrapper.
 */
const BUTTONS: Readonly<Record<string, () => void>> = {
  'Game State': messages.saveGameState,
  'Turn Info': messages.saveTurnInfo,
  'Game Tip': messages.saveGameTip,
  'Chat Receive': messages.saveChatReceive,
  'Forced Position Update': messages.saveForcedPositionUpdate,
  'Game Object Serv Var Update': messages.saveGameObjectServVarsUpdate,
  'Game Result': messages.saveGameResult,
  'End Game': messages.saveEndGame,
  'Game State Serv Var Update': messages.saveGameStateServVarsUpdate,
  'Score Info': messages.saveScoreInfo,
  'Player Serv Var Update': messages.savePlayerServVarUpdate,
  'Sync Start Game': messages.saveSyncStartGame,
  'log State': () => console.info(rootStore.getState().gameTable),
};

/**
 * Developer panel with a button for each sample message, which the table handles like a server
 * message.
 */
export function MessagePanel() {
  return (
    <View style={styles.panel}>
      {Object.entries(BUTTONS).map(([name, onPress]) => (
        <DimmingSurface key={name} onPress={onPress} style={styles.button}>
          <Text fontSize={10}>{name}</Text>
        </DimmingSurface>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    height: '100%',
    justifyContent: 'space-evenly',
    backgroundColor: DEFAULT_LOBBY_THEME.gameTable.background,
  },
  button: { padding: 8 },
});
