/*
 * Checks in a real tab navigator that the sheet's state is reset when its screen loses the focus.
 * `Friends` hands its setter and its navigation to `open` and `goTo` at each drawing, so the test
 * can act from outside the component.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation, useNavigation } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useSheetState } from './useSheetState';

let open = (_friend: string) => {};
let goTo = (_screen: string) => {};
function Friends() {
  const navigation = useNavigation();
  const [friend, setFriend] = useSheetState<string | undefined>(undefined);
  open = setFriend;
  goTo = (name) => navigation.navigate(name as never);
  return friend && <Text>{friend}</Text>;
}

test('a sheet closes when a link opens another screen', async () => {
  const screens = { Friends, Missions: () => null };
  const Navigation = createStaticNavigation(createBottomTabNavigator({ screens }));
  render(<Navigation />);
  await act(async () => open('Meera'));
  screen.getByText('Meera');
  await act(async () => goTo('Missions'));
  // The tab navigator keeps `Friends` mounted but hidden. Without `includeHiddenElements`, the
  // query would overlook a sheet that is still open.
  expect(screen.queryByText('Meera', { includeHiddenElements: true })).toBeNull();
});
