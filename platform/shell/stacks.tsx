import { myGames } from '@platform/account/games/area';
import { profile } from '@platform/account/profile/area';
import type { Area, ScreenProps } from '@platform/core/area';
import type { LazyComponent } from '@platform/core/lazyComponents';
import { AppUpdateRoutes, type RouteName } from '@platform/core/routes';
import { login } from '@platform/login/area';
import { missions } from '@platform/missions/area';
import { promotions } from '@platform/promotions/area';
import { referral } from '@platform/referral/area';
import { ui } from '@platform/ui/area';
import { LazyScreen } from '@platform/ui/LazyScreen';
import { update } from '@platform/update/area';
import type { createStackNavigator } from '@react-navigation/stack';

type StackNavigator = ReturnType<typeof createStackNavigator>;

/**
 * Returns a function that adds the screens of an area to an app's navigator: all of them, or only
 * those in `names`.
 */
const stackOf =
  ({ screens = {} }: Area, ...names: RouteName[]) =>
  (Stack: StackNavigator) =>
    (Object.entries(screens) as [RouteName, LazyComponent<ScreenProps>][])
      .filter(([name]) => names.length === 0 || names.includes(name))
      .map(([name, part]) => (
        <Stack.Screen
          key={name}
          name={name}
          // The player can't close a required update by swiping.
          options={
            name === AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE ? { gestureEnabled: false } : undefined
          }
        >
          {(props: ScreenProps) => <LazyScreen part={part} {...props} />}
        </Stack.Screen>
      ));

export const getLoginStack = stackOf(login);
export const getAppUpdateStack = stackOf(update);
export const getMyGamesStack = stackOf(myGames);
export const getProfileStack = stackOf(profile);
export const getReferralStack = stackOf(referral);
export const getMissionsStack = stackOf(missions, 'Missions', 'MissionDetails');
export const getEarnCashStack = stackOf(missions, 'EarnCash');
export const getGuideStack = stackOf(ui);
export const getBannerStack = stackOf(promotions, 'InAppInfoScreen');
export const getStoryStack = stackOf(promotions, 'StoryScreen');

/** Placeholder for features whose screens this app doesn't contain. */
export const DummyComp = () => null;
