import { ROUTE_NAMES } from '@app/config/routes';
import { MessagePanel } from '@app/gametable/canned/MessagePanel';
import { showScene } from '@app/gametable/canned/scenes';
import GameTable from '@app/gametable/screen/GameTable';
import { hideSplash } from '@device/screen/splash';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { setGameBoardConfig } from '../startup/boardGeometry';
import { requestedOption } from './requestedPage';

const Stack = createStackNavigator();

setGameBoardConfig();

/**
 * Shows the game table without a server, for example `?gallery=table&scene=two&seat=b&turn=other`.
 * Scenes are "four", "two" and "start". The seat is the first letter of the player's colour.
 * `&panel=messages` adds a panel that sends single messages to the table.
 */
export function TablePage() {
  useEffect(() => {
    hideSplash();
    showScene(
      requestedOption('scene') ?? 'four',
      requestedOption('seat') ?? 'g',
      requestedOption('turn') !== 'other',
    );
  }, []);
  return (
    <>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name={ROUTE_NAMES.GameTable}>
            {(props) => <GameTable {...props} hasServer={false} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
      {requestedOption('panel') && (
        <View style={styles.panel}>
          <MessagePanel />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ panel: { position: 'absolute', top: 0, bottom: 0, right: 0 } });
