/*
 * Shows the invitation page and the earnings page as two tabs under a custom tab bar. The
 * navigator holds the state, and `ReferralTabBar` draws one button for each route and sends
 * presses back as navigation events. The two parts depend on each other: the bar picks icons by
 * position and recognises the earnings tab by its translated name. A change to the order or the
 * names of the pages therefore has to be matched in the bar.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { MyEarnings } from './earnings/MyEarnings';
import { trackReferral } from './events';
import { ReferFriends } from './invite/ReferFriends';

const Tab = createMaterialTopTabNavigator();
const text = textsOf('newReferral');

/**
 * `active` is the picture for the tab in focus, `idle` the one for the other tab.
 */
const ICONS = {
  refer: { active: platformImages.refer_DCS_active, idle: platformImages.refer_DCS },
  earnings: { active: platformImages.my_earning_DCS_active, idle: platformImages.my_earning_DCS },
};

/** The translated texts on the tabs are also the route names of the pages. */
export function ReferralTabs() {
  // With `lazy`, a page is first rendered when the player opens its tab, so the earnings page does
  // no work before that.
  return (
    <Tab.Navigator
      screenOptions={{ lazy: true, sceneStyle: { backgroundColor: COLORS.bodyColor } }}
      tabBar={(props) => <ReferralTabBar {...props} />}
    >
      <Tab.Screen component={ReferFriends} name={text('referFriends')} />
      <Tab.Screen component={MyEarnings} name={text('myEarning')} />
    </Tab.Navigator>
  );
}

function ReferralTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  return (
    <View role="tablist" style={styles.bar}>
      {state.routes.map(({ key, name }, index) => {
        const isFocused = state.index === index;
        // Falls back to no options, so the label below still resolves to the route name.
        const options: MaterialTopTabNavigationOptions = descriptors[key]?.options ?? {};
        const { tabBarLabel, title = name } = options;
        // Relies on the invitation page being declared first in `ReferralTabs`; swapping the pages
        // would swap their icons.
        const icon = index === 0 ? ICONS.refer : ICONS.earnings;

        function press(): void {
          // Counts each press, even when the earnings tab is already in focus.
          if (name === text('myEarning')) {
            trackReferral('MPF_MY_EARNINGS_CLICK');
          }
          // A custom bar has to emit this event itself, otherwise listeners for `tabPress` on the
          // pages would never run.
          const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          // Navigates only to a tab that isn't in focus yet, and only if no listener has called
          // `preventDefault` on the event.
          if (!isFocused && !event.defaultPrevented) {
            navigation.navigate(name);
          }
        }

        // `tabBarLabel` may also be a render function, which this bar doesn't call; it shows
        // `title` then, or the route name if there is no title. The line at the bottom is drawn
        // for both tabs and merely coloured for the focused one, so the height stays the same when
        // the focus moves.
        return (
          <Pressable
            accessibilityLabel={options.tabBarAccessibilityLabel}
            accessibilityRole="tab"
            aria-selected={isFocused}
            key={key}
            onLongPress={() => navigation.emit({ type: 'tabLongPress', target: key })}
            onPress={press}
            style={styles.tab}
            testID={options.tabBarButtonTestID}
          >
            <View style={styles.label}>
              <Image source={isFocused ? icon.active : icon.idle} style={styles.icon} />
              <VXText
                color={isFocused ? COLORS.yellow19 : COLORS.white}
                type={fontType.BC_14}
                weight={isFocused ? FONTS.semiBold : FONTS.regular}
              >
                {typeof tabBarLabel === 'string' ? tabBarLabel : title}
              </VXText>
            </View>
            <View style={[styles.line, isFocused && styles.chosen]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: normalize(16),
    borderBottomWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.15)',
    backgroundColor: COLORS.headerColor,
  },
  tab: { flex: 1 },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(8),
    height: normalize(41),
  },
  icon: { width: 16, height: 16 },
  line: { height: 3, borderTopLeftRadius: 3, borderTopRightRadius: 3 },
  chosen: { backgroundColor: COLORS.yellow3 },
});
