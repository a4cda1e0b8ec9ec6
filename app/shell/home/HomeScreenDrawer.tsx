import { ROUTE_NAMES } from '@app/config/routes';
import { useDialogFocus } from '@device/dialogs/DialogBackground';
import { outOfReach } from '@device/screen/readerFocus';
import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { Activity, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationDrawer } from '../drawer/NavigationDrawer';
import { useOptionalUpdate } from '../drawer/useOptionalUpdate';
import BottomScreenNavigator from './BottomScreenNavigator';

const Drawer = createDrawerNavigator();

/**
 * Home screen: the tabs, and a drawer that opens only from the profile image in the header. Swipes
 * don't open it, because they are often meant for a card.
 */
export default function HomeScreenDrawer() {
  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, swipeEnabled: false, drawerStyle: { width: '100%' } }}
      screenLayout={({ children }) => <CoveredByDrawer>{children}</CoveredByDrawer>}
      drawerContent={(props) => <DrawerContent {...props} />}
    >
      <Drawer.Screen name={ROUTE_NAMES.BottomScreenNavigator} component={BottomScreenNavigator} />
    </Drawer.Navigator>
  );
}

/** The tabs' screen, which the open drawer covers completely. */
function CoveredByDrawer({ children }: { children: ReactNode }) {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View {...outOfReach(isCovered)} style={styles.filling}>
      {children}
    </View>
  );
}

/** Content of the drawer. Until it first opens, React renders it with low priority. */
function DrawerContent(props: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const hasUpdate = useOptionalUpdate(isOpen);
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) {
    setWasOpened(true);
  }
  return (
    <View ref={useDialogFocus(isOpen)} {...outOfReach(!isOpen)} style={styles.filling}>
      <Activity mode={wasOpened ? 'visible' : 'hidden'}>
        <NavigationDrawer {...props} hasUpdate={hasUpdate} />
      </Activity>
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
