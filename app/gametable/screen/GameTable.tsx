/*
 * Puts the whole table together: the layers of the board, the dialogs, the result and the
 * connection to the server. Most of the hooks are called for their effects alone and meet through
 * the store, the event bus and `gameTableVariables`. `endGameScreenVisible` steers the end of the
 * game: it changes the back button and removes the board. The matchmaking parameters from the
 * route go to both analytics and the result.
 */
import { BUILD_ENV } from '@app/config/environment';
import { matchmakingParamsOf } from '@app/navigation/matchmakingParams';
import { useAppSelector } from '@app/store/rootStore';
import { DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { DialogBackground } from '@device/dialogs/DialogBackground';
import { allAreas, type ScreenProps } from '@platform/core/area';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCannedGame } from '../canned/useCannedGame';
import { TableDialogHost } from '../dialogs/TableDialogHost';
import { GameTableWsHandler } from '../protocol/GameTableWsHandler';
import { GameTableContainer } from './GameTableContainer';
import {
  useAwakeScreen,
  useBackButton,
  useBoardLoaded,
  useClientReady,
  useNetworkLoss,
  useVisitCount,
} from './tableHooks';

interface Props extends ScreenProps<'GameTable'> {
  /**
   * False in test builds and in the gallery, where the app itself supplies the server's messages.
   */
  hasServer?: boolean;
}

/** The screen of a game, from the found match until the player has seen the result. */
export default function GameTable({ route, hasServer = BUILD_ENV !== 'TEST' }: Props) {
  const matchmakingParams = matchmakingParamsOf(route);
  // The first area that offers a `gameResult` supplies the component. Without one, `Result` is
  // empty and nothing is drawn in its place.
  const Result = useLazyComponent(allAreas().find(({ gameResult }) => gameResult)?.gameResult);
  const battleURL = useAppSelector(({ gameSearch }) => gameSearch.gameState.battleURL ?? '');
  const isResultShown = useAppSelector(({ gameTable }) => gameTable.endGameScreenVisible);
  // The board is removed once the result covers it, and doesn't come back.
  const [hasLayers, setLayers] = useState(true);
  // The effect runs after the render in which the result first shows, so the board is still drawn
  // beneath it for that one render.
  useEffect(() => {
    if (isResultShown) {
      setLayers(false);
    }
  }, [isResultShown]);

  useVisitCount();
  useNetworkLoss();
  useBoardLoaded(matchmakingParams);
  useBackButton(isResultShown);
  useClientReady();
  useAwakeScreen(isResultShown);
  useCannedGame(isResultShown);

  // The connection handler stands beside the layers, not among them, so it stays mounted when the
  // board is removed.
  return (
    <View style={styles.screen}>
      <DialogBackground dialogs={<TableDialogHost />} style={styles.screen}>
        {hasLayers && <GameTableContainer />}
        {Result && <Result matchmakingParams={matchmakingParams} />}
      </DialogBackground>
      {hasServer && <GameTableWsHandler battleURL={battleURL} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: DEFAULT_GAME_TABLE_THEME.background },
});
