import { BUILD_ENV } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { backToLobby } from '@app/navigation/actions';
import { findInAreas, type ScreenProps } from '@platform/core/area';
import type { LazyComponent } from '@platform/core/lazyComponents';
import { AppUpdateRoutes, PlatformRoutes } from '@platform/core/routes';
import { LazyScreen } from '@platform/ui/LazyScreen';
import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { ROOT_ROUTES } from './routes';

const Stack = createStackNavigator();

/**
 * No swipe from the edge: nobody leaves a running game or a search by accident, nor an update that is
 * needed. The others have it where the phone's system has.
 */
const WITHOUT_SWIPE: string[] = [
  ROUTE_NAMES.GameTable,
  ROUTE_NAMES.GameSearch,
  AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE,
];

/** For whoever a link brings there. */
const INITIAL_PARAMS: Record<string, object> = {
  [PlatformRoutes.MY_PROFILE]: { onPressPlayGame: () => backToLobby() },
};

/** In browsers a long screen would else grow past the window, and its page scroll. */
const CARD = { flex: 1 };

/** For a screen that only holds a sheet: what it was opened from stays in sight behind it. */
const SHEET = {
  animation: 'none',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  detachPreviousScreen: false,
} as const;
const isSheet = (params?: { isSheet?: boolean }) => params?.isSheet === true;

interface Props {
  slot: keyof typeof ROOT_ROUTES;
}

/** Drawn anew only when the slot changes, not with every route. */
export const RootStack = memo(function RootStack({ slot }: Props) {
  const entries = ROOT_ROUTES[slot].flatMap((name) => {
    const part = findInAreas('screens', name) as LazyComponent<ScreenProps> | undefined;
    return part ? [{ name, part }] : [];
  });
  const first = BUILD_ENV === 'TEST' ? ROUTE_NAMES.GameTable : ROOT_ROUTES[slot][0];
  return (
    <Stack.Navigator
      // Signing in or out begins at the first screen again.
      key={slot}
      initialRouteName={first}
      screenOptions={{ headerShown: false, cardStyle: CARD }}
    >
      {entries.map(({ name, part }) => (
        <Stack.Screen
          key={name}
          name={name}
          initialParams={INITIAL_PARAMS[name]}
          options={({ route }) => ({
            ...(WITHOUT_SWIPE.includes(name) && { gestureEnabled: false }),
            ...(isSheet(route.params) && SHEET),
          })}
        >
          {(props) => <LazyScreen part={part} {...props} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
});
