import { ROUTE_NAMES } from '@app/config/routes';
import { NavigationDrawer } from '@app/shell/drawer/NavigationDrawer';
import { createDrawerNavigator } from '@react-navigation/drawer';
import BottomScreenNavigator from './BottomScreenNavigator';

const Drawer = createDrawerNavigator();

/** The drawer opens from the header's picture only, so that no swipe on a card opens it. */
export default function HomeScreenDrawer() {
  return (
    <Drawer.Navigator
      screenOptions={{ headerShown: false, swipeEnabled: false, drawerStyle: { width: '100%' } }}
      drawerContent={(props) => <NavigationDrawer {...props} />}
    >
      <Drawer.Screen name={ROUTE_NAMES.BottomScreenNavigator} component={BottomScreenNavigator} />
    </Drawer.Navigator>
  );
}
