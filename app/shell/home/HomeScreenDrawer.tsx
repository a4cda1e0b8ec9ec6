import { ROUTE_NAMES } from '@app/config/routes';
import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { Activity, useState } from 'react';
import { NavigationDrawer } from '../drawer/NavigationDrawer';
import { useOptionalUpdate } from '../drawer/useOptionalUpdate';
import BottomScreenNavigator from './BottomScreenNavigator';

const Drawer = createDrawerNavigator();

/** The drawer opens from the header's picture only, so that no swipe on a card opens it. */
export default function HomeScreenDrawer() {
  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, swipeEnabled: false, drawerStyle: { width: '100%' } }}
      drawerContent={(props) => <DrawerContent {...props} />}
    >
      <Drawer.Screen name={ROUTE_NAMES.BottomScreenNavigator} component={BottomScreenNavigator} />
    </Drawer.Navigator>
  );
}

/** Until it first opens, the drawer is prepared only while nothing else is to be drawn. */
function DrawerContent(props: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const hasUpdate = useOptionalUpdate(isOpen);
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) {
    setWasOpened(true);
  }
  return (
    <Activity mode={wasOpened ? 'visible' : 'hidden'}>
      <NavigationDrawer {...props} hasUpdate={hasUpdate} />
    </Activity>
  );
}
