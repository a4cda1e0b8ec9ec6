/*
 * Renders the content of the side menu: a profile header that stays put, then a scrolling list
 * with optional nudges, the grouped rows and the version line. The open state of the drawer steers
 * the side effects: opening closes a dialog and fetches the profile data, and while it stays open
 * certain data events fetch again and the back press closes it. The fetched data is not passed on
 * directly; the component reads its profile fields from the store. Rows come from the precomputed
 * groups, whereas the update nudge depends on a prop from the parent.
 */
import { lobbyImages } from '@app/assets/images';
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import { phone } from '@app/store/phone';
import { useShallowSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { useBack } from '@device/screen/useBack';
import { PALETTE } from '@device/views/palette';
import { closeDialog } from '@platform/core/actions/dialog';
import { fetchHamburgerProfileDataAction } from '@platform/core/actions/profile';
import { EMAIL_STATUS } from '@platform/core/constants';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { useDataEvent } from '@platform/core/useDataEvent';
import { PopupWrap } from '@platform/ui/popups';
import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import { Fragment, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DrawerItemView } from './DrawerItemView';
import { DRAWER_ITEMS_GROUPS } from './items';
import { NavDrawerProfileSection } from './NavDrawerProfileSection';
import { NudgeBlock } from './NudgeBlock';
import { UpdateNudge } from './UpdateNudge';

interface Props extends DrawerContentComponentProps {
  /** True if an update can be installed now. */
  hasUpdate: boolean;
}

/**
 * Joins the two versions with an underscore: app version 5.2.0 with CodePushVersion 14 gives
 * "5.2.0_14". A missing or empty CodePushVersion leaves just "5.2.0", without a trailing
 * underscore.
 */
function getVersionText(): string {
  const { CodePushVersion } = phone;
  return getDeviceInfo().appVersion + (CodePushVersion ? `_${CodePushVersion}` : '');
}

export function NavigationDrawer({ navigation, hasUpdate }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const isOpen = useDrawerStatus() === 'open';
  // The selector builds a new object on each run, so a comparison by identity would report a
  // change every time. The shallow variant compares the three fields instead.
  const { displayName, profileImage, emailStatus } = useShallowSelector(({ profileStore }) => ({
    displayName: profileStore.displayName,
    profileImage: profileStore.profileImage,
    emailStatus: profileStore.emailStatus,
  }));

  // Runs after the first render and after each change of isOpen, but acts only when the drawer is
  // open. Closing it therefore causes no request.
  useEffect(() => {
    if (isOpen) {
      dispatchAction(closeDialog());
      dispatchAction(fetchHamburgerProfileDataAction());
    }
  }, [isOpen]);
  // Missions end at midnight, and the KYC can be decided while the app is in the background.
  useDataEvent(['connection', 'newDay'], () => {
    // A closed drawer can ignore the event, because its next opening fetches the data anyway.
    if (isOpen) {
      dispatchAction(fetchHamburgerProfileDataAction());
    }
  });

  const closeDrawer = () => navigation.closeDrawer();
  // React Navigation does this only on phones. In browsers the tab below would get the press.
  useBack(closeDrawer, isOpen);
  // Travels to the profile page as a route parameter, so that a button there can leave for the
  // lobby. It closes the drawer before it navigates, or the menu could still cover the lobby.
  const onPressPlayGame = () => {
    closeDrawer();
    navigate(ROUTE_NAMES.Lobby);
  };

  // The top inset pads the fixed panel, while the bottom inset pads the scrolled content, so the
  // last line can be scrolled clear of the screen edge. A group takes its first item's name as
  // key, which works because no item stands in two groups. Dividers go before each row but the
  // first: three rows get two.
  return (
    <View style={[styles.panel, { paddingTop: top }]}>
      {/* Hides floating tiles while the drawer is open. */}
      <PopupWrap visible={isOpen} />
      <NavDrawerProfileSection
        closeDrawer={closeDrawer}
        onClickProfile={() => navigation.navigate(PlatformRoutes.MY_PROFILE, { onPressPlayGame })}
        userName={displayName}
        profileImage={profileImage}
      />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + normalize(16) }]}
      >
        {!IS_FREE_APP && emailStatus === EMAIL_STATUS.notVerfied && (
          <NudgeBlock
            leftImageSrc={lobbyImages.report}
            title="Generate Transaction Reports"
            body="Verify your email to receive transaction summary every week."
            buttonText="VERIFY EMAIL"
            onClickButton={() => navigation.navigate(PlatformRoutes.ADD_MAIL)}
          />
        )}
        {hasUpdate && <UpdateNudge closeDrawer={closeDrawer} />}
        {DRAWER_ITEMS_GROUPS.map((group) => (
          <View key={group[0]?.name} style={styles.group}>
            {group.map((item, index) => (
              <Fragment key={item.name}>
                {index > 0 && <View style={styles.divider} />}
                <DrawerItemView item={item} />
              </Fragment>
            ))}
          </View>
        ))}
        <Text fontSize={10} color={COLORS.White5} textAlign="center">
          {`Current Version : ${getVersionText()}`}
        </Text>
      </ScrollView>
    </View>
  );
}

/**
 * The gap in content separates the nudges, groups and version line, so a nudge that isn't rendered
 * leaves no empty space behind.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: DEFAULT_LOBBY_THEME.lobby.main_lobby_background },
  content: { paddingHorizontal: normalize(16), gap: normalize(10) },
  group: {
    borderRadius: normalize(10),
    borderWidth: normalize(1),
    borderColor: '#3C275C',
    backgroundColor: PALETTE.panel,
  },
  divider: { height: normalize(1), backgroundColor: '#35264B' },
});
