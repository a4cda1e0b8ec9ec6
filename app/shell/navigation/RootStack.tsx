import { BUILD_ENV } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { backToLobby } from '@app/navigation/actions';
import { findInAreas, type ScreenProps } from '@platform/core/area';
import type { LazyComponent } from '@platform/core/lazyComponents';
import { AppUpdateRoutes, PlatformRoutes } from '@platform/core/routes';
import { getPlatformState } from '@platform/core/store';
import { BelowCutout } from '@platform/ui/BelowCutout';
import { LazyScreen } from '@platform/ui/LazyScreen';
import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import { ROOT_ROUTES } from './routes';

const Stack = createStackNavigator();

/**
 * Screens that a swipe from the edge doesn't close, because they must stay open or ask before they
 * close. On iOS, the swipe closes all other screens.
 */
const WITHOUT_SWIPE: string[] = [
  ROUTE_NAMES.GameTable,
  ROUTE_NAMES.GameSearch,
  AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE,
  PlatformRoutes.REFERRAL_CODE,
  PlatformRoutes.DELETE_ACCOUNT,
];

/** Screens that draw behind the camera cutout and add the top inset to their content themselves. */
const BEHIND_CUTOUT: string[] = [
  ROUTE_NAMES.Home,
  ROUTE_NAMES.GameTable,
  PlatformRoutes.MISSION_DETAILS,
  PlatformRoutes.IN_APP_INFO_SCREEN,
  PlatformRoutes.STORY_SCREEN,
  PlatformRoutes.COMPLIANCE_SDK,
];

/** Defaults for a screen that was opened by a link, without parameters. */
const INITIAL_PARAMS: Record<string, object> = {
  [PlatformRoutes.MY_PROFILE]: { onPressPlayGame: () => backToLobby() },
};

/** Limits screens to the height of the window. Otherwise browsers would scroll the whole page. */
const CARD = { flex: 1 };

/** For a screen that only contains a bottom sheet: the previous screen stays visible behind it. */
const SHEET = {
  animation: 'none',
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  detachPreviousScreen: false,
} as const;
const isSheet = (params?: { isSheet?: boolean }) => params?.isSheet === true;

interface Props {
  slot: keyof typeof ROOT_ROUTES;
}

/**
 * Stack of the screens for the app's current state (`slot`): sign-in, update or home. `memo` avoids a
 * new render after each navigation.
 */
export const RootStack = memo(function RootStack({ slot }: Props) {
  const entries = ROOT_ROUTES[slot].flatMap((name) => {
    const part = findInAreas('screens', name) as LazyComponent<ScreenProps> | undefined;
    return part ? [{ name, part }] : [];
  });
  const referralStep =
    slot === 'login' ? getPlatformState().authStore.unfinishedReferralStep : undefined;
  const usualFirst = referralStep ? PlatformRoutes.REFERRAL_CODE : ROOT_ROUTES[slot][0];
  const first = BUILD_ENV === 'TEST' ? ROUTE_NAMES.GameTable : usualFirst;
  return (
    <Stack.Navigator
      // A new key resets the stack to its first screen, for example after the sign-in.
      key={slot}
      initialRouteName={first}
      screenOptions={{ headerShown: false, cardStyle: CARD }}
    >
      {entries.map(({ name, part }) => (
        <Stack.Screen
          key={name}
          name={name}
          initialParams={
            name === PlatformRoutes.REFERRAL_CODE ? referralStep : INITIAL_PARAMS[name]
          }
          options={({ route }) => ({
            ...(WITHOUT_SWIPE.includes(name) && { gestureEnabled: false }),
            ...(isSheet(route.params) && SHEET),
          })}
        >
          {(props) => {
            const screen = <LazyScreen part={part} {...props} />;
            return BEHIND_CUTOUT.includes(name) ? screen : <BelowCutout>{screen}</BelowCutout>;
          }}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
});
