/*
 * Tests the navigation functions against real React Navigation containers, with only crash reports
 * and toast messages mocked. The container tests mount a root stack whose `GameDetails` screen
 * holds a nested stack with two tabs, then move through `navigationRef` and compare the open root
 * screens and the focused route. The last test calls the handler for missing screens directly,
 * without a container.
 */
import { navigationRef } from '@device/screen/navigation';
import { crashReports } from '@device/services/crashReports';
import { registerAreas } from '@platform/core/area';
import { showToastMessage } from '@platform/core/utils/messages';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import {
  backToLobby,
  currentRoute,
  isRoute,
  MISSING_PAGE_MESSAGE,
  navigate,
  resetToScreen,
  showMissingScreenToast,
} from './actions';

// Jest hoists these mocks above the imports, so `actions.ts` gets them too.
jest.mock('@device/services/crashReports');
jest.mock('@platform/core/utils/messages');

const Stack = createStackNavigator();
const Tabs = createBottomTabNavigator();
const Empty = () => null;

function BottomTabs() {
  return (
    <Tabs.Navigator>
      <Tabs.Screen name="Lobby" component={Empty} />
      <Tabs.Screen name="EarnCash" component={Empty} />
    </Tabs.Navigator>
  );
}

/**
 * Lobby lies two navigators below the root: GameDetails, BottomScreenNavigator, Lobby.
 */
function Home() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="BottomScreenNavigator" component={BottomTabs} />
    </Stack.Navigator>
  );
}

/**
 * The async callback makes `act` wait for pending updates, so the assertions see the new state.
 */
const go = (move: () => void) => act(async () => move());
/**
 * Lists root routes only: an open tab shows up as `GameDetails`.
 */
const openScreens = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

// Passes only if `navigate` doesn't throw without a container.
test('navigation does nothing before the container is mounted', () => {
  navigate('GameSearch');
  expect(isRoute('Lobby')).toBe(false);
});

test('navigate returns to a screen that is already open, and finds nested screens by name', async () => {
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack.Navigator>
        <Stack.Screen name="GameDetails" component={Home} />
        <Stack.Screen name="GameSearch" component={Empty} />
        <Stack.Screen name="Leaderboard" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await go(() => navigate('GameSearch'));
  await go(() => navigate('Leaderboard', { id: 1 }));
  await go(() => navigate('GameSearch'));
  // Leaderboard was closed; no second GameSearch was added on top.
  expect(openScreens()).toEqual(['GameDetails', 'GameSearch']);

  await go(() => navigate('EarnCash'));
  expect(openScreens()).toEqual(['GameDetails']);
  expect(currentRoute()).toBe('EarnCash');

  // GameDetails is still open here, so this takes the `navigate` branch, and the params must pass
  // through two nested levels.
  await go(() => backToLobby({ tab: 'TWO' }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Lobby', params: { tab: 'TWO' } });
});

test('backToLobby creates the home screen if the stack has none', async () => {
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack.Navigator>
        <Stack.Screen name="GameDetails" component={Home} />
        <Stack.Screen name="GameSearch" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Removes GameDetails, so that the next call must build the nested state itself.
  await go(() => resetToScreen('GameSearch', { battleId: 7 }));
  expect(openScreens()).toEqual(['GameSearch']);
  await go(() => backToLobby({ tab: 'TWO' }));
  expect(openScreens()).toEqual(['GameDetails']);
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'Lobby', params: { tab: 'TWO' } });
});

test('a page of another system shows a message, a screen that cannot be opened now is reported', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  registerAreas({ screens: { Missions: async () => ({ default: Empty }) } });
  const open = (name: string) => showMissingScreenToast({ type: 'NAVIGATE', payload: { name } });

  open('AddCash');
  expect(showToastMessage).toHaveBeenCalledWith(MISSING_PAGE_MESSAGE);
  expect(crashReports.captureException).not.toHaveBeenCalled();

  // Missions is registered but no navigator offers it, hence a report. The toast count stays at 1,
  // from AddCash.
  open('Missions');
  expect(showToastMessage).toHaveBeenCalledTimes(1);
  expect(crashReports.captureException).toHaveBeenCalledTimes(1);
});
