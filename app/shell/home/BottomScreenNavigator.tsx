/*
 * Builds the tabs of the home screen from `TABS`: each entry becomes a screen with the lobby
 * header above it and the page registered for its route below. Header and content are wrapped
 * separately in `TabPart`, which follows the focus of their tab. The drawer belongs to the
 * navigator around this one, so the header's button and each change of tab reach it through
 * dispatched actions.
 */
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { LobbyHeader } from '@app/lobby/LobbyHeader';
import { navigate } from '@app/navigation/actions';
import { outOfReach } from '@device/screen/readerFocus';
import { findInAreas, type ScreenProps } from '@platform/core/area';
import type { LazyComponent } from '@platform/core/lazyComponents';
import { PlatformRoutes } from '@platform/core/routes';
import { LazyScreen } from '@platform/ui/LazyScreen';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { DrawerActions, useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomNavigationBar } from './BottomNavigationBar';
import { resetDailyAdvertising } from './dailyAdvertising';
import { EmptyTab } from './EmptyTab';
import { onEarnCashLanding } from './earnCashLanding';
import { TABS } from './tabs';

const Tab = createBottomTabNavigator();

// Parameters for screens that also open outside the tabs, where they have a header of their own.
const INITIAL_PARAMS: Record<string, object> = {
  [PlatformRoutes.MY_GAMES]: { headerShown: false },
  [PlatformRoutes.EARN_CASH]: {
    headerShown: false,
    // The page receives these callbacks as route parameters, so the navigation state holds
    // functions and can't be serialized as it is.
    onPressPlayGame: () => navigate(ROUTE_NAMES.Lobby),
    onLanding: IS_FREE_APP && onEarnCashLanding,
  },
  [PlatformRoutes.INVITATION]: { headerShown: false },
  [PlatformRoutes.MY_WALLET]: { headerShown: false },
};

export default function BottomScreenNavigator({ navigation }: ScreenProps) {
  useEffect(() => {
    // Nothing waits for the reset, so the tabs render before it is done. It runs once per mount,
    // and a second run on the same day leaves the counts alone.
    if (IS_FREE_APP) {
      void resetDailyAdvertising();
    }
  }, []);
  // `navigation` comes from the drawer navigator, which shows this component as its screen and so
  // handles both actions.
  const openDrawer = () => navigation.dispatch(DrawerActions.openDrawer());
  const closeDrawer = () => navigation.dispatch(DrawerActions.closeDrawer());
  return (
    <Tab.Navigator
      tabBar={(props) => <BottomNavigationBar {...props} />}
      // Close the drawer when another tab opens, for example through a link.
      screenListeners={{ state: closeDrawer }}
      screenLayout={({ children }) => <TabPart style={styles.filling}>{children}</TabPart>}
    >
      {TABS.map((tab) => {
        // Undefined if no area has a page for this route; the tab then shows `EmptyTab`. The cast
        // isn't checked at run time.
        const part = findInAreas('screens', tab.route) as LazyComponent<ScreenProps> | undefined;
        return (
          <Tab.Screen
            key={tab.route}
            name={tab.route}
            initialParams={INITIAL_PARAMS[tab.route]}
            options={{
              // The navigator renders the header outside the content that `screenLayout` wraps, so
              // the header needs a `TabPart` of its own.
              header: () => (
                <TabPart>
                  <LobbyHeader
                    title={tab.headerLabel}
                    showWallet={tab.showWallet}
                    showWithdraw={tab.showWithdraw}
                    showOnlinePlayerCount={tab.showOnlinePlayerCount}
                    openDrawer={openDrawer}
                  />
                </TabPart>
              ),
            }}
          >
            {(props) => (part ? <LazyScreen part={part} {...props} /> : <EmptyTab />)}
          </Tab.Screen>
        );
      })}
    </Tab.Navigator>
  );
}

interface TabPartProps {
  /**
   * Set for the content, which has to fill the screen. The header goes without it and keeps its
   * own height.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Header or content of a tab. Other tabs stay rendered below the open one, but can't be reached. */
function TabPart({ style, children }: TabPartProps) {
  const isOpen = useIsFocused();
  return (
    <View {...outOfReach(!isOpen)} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
