/*
 * Shows the real table screen inside its own store provider and navigator, and fills it with a
 * prepared scene instead of a live game. The work has two stages: board geometry and fonts come
 * first, and the scene is played only when both are there.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { setGameBoardConfig } from '@app/shell/startup/boardGeometry';
import { rootStore } from '@app/store/rootStore';
import { loadScreenFonts } from '@app/ui/fonts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import GameTable from '../screen/GameTable';
import { showScene } from './scenes';

const Stack = createStackNavigator();

interface Props {
  scene: string;
  /** The first letter of the player's colour. */
  seat: string;
  isOnTurn: boolean;
}

/** The table without a server, for looking at it: a scene, seen from one of the seats. */
export function TablePage({ scene, seat, isOnTurn }: Props) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    // Set before the table exists: nothing but null is rendered until `isReady`, so the layers
    // never see the geometry unset.
    setGameBoardConfig();
    void loadScreenFonts().then(() => setReady(true));
  }, []);
  // A change of scene, seat or turn plays into the mounted table, without a remount. An empty
  // scene leaves the table as it is.
  useEffect(() => {
    if (isReady && scene) {
      showScene(scene, seat, isOnTurn);
    }
  }, [isReady, scene, seat, isOnTurn]);
  if (!isReady) {
    return null;
  }
  return (
    <Provider store={rootStore}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name={ROUTE_NAMES.GameTable} component={GameTable} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
}
