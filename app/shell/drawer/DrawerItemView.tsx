/*
 * Draws one row of the drawer and handles its press. The press goes through useSlowPress to open,
 * which picks an action by the item's name or else opens its page. The KYC status, the mission
 * count and the progress of a sign-out come from the store, so the row follows them without new
 * props.
 */
import { lobbyImages } from '@app/assets/images';
import { openRoute } from '@app/navigation/actions';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { PALETTE } from '@device/views/palette';
import { logoutUser } from '@platform/core/actions/auth';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { openKyc } from '@platform/kyc/kycCheck';
import { openChatSupport } from '@platform/services/chatSupport';
import { useSlowPress } from '@platform/ui/touchables';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { type DrawerItem, getKycTagDetails } from './items';

/** Opens the row's page or does its action. The row shows a spinner until the promise resolves. */
async function open({ name, toPage, params }: DrawerItem): Promise<void> {
  // The special names are checked first, so a page set on such an item is ignored. The logout
  // isn't awaited: its spinner depends on logoutInProgress in the store, not on this promise.
  if (name === 'logout') {
    dispatchAction(logoutUser());
  } else if (name === 'chat_support') {
    await openChatSupport();
  } else if (name === 'verify_kyc') {
    await openKyc(params);
  } else if (toPage) {
    // Nothing to await here, so the promise resolves at once. An item with neither a special name
    // nor a page does nothing.
    openRoute(toPage, params);
  }
}

/** Tag after a row's label: the KYC status, or the number of active missions. */
function ItemTag({ name }: { name: string }) {
  // Read before the checks of the name, because React needs the same hooks in the same order on
  // every render.
  const { kycStatusCode, activeMissions, isKycMissionAvailable } = useShallowSelector(
    ({ profileStore }) => ({
      kycStatusCode: profileStore.kycStatusCode,
      activeMissions: profileStore.activeMissions,
      isKycMissionAvailable: profileStore.isKycMissionAvailable,
    }),
  );
  if (name === 'verify_kyc') {
    const { text, background } = getKycTagDetails(kycStatusCode, isKycMissionAvailable);
    return (
      <View style={[styles.tag, { backgroundColor: background }]}>
        <Text weight="semibold" fontSize={9} color="dark">
          {text}
        </Text>
      </View>
    );
  }
  // With 3 active missions the badge shows 3. With 0 or no count yet, the row gets no badge.
  if (name === 'missions' && activeMissions) {
    return (
      <View style={styles.badge}>
        <Text weight="semibold" fontSize={10}>
          {activeMissions}
        </Text>
      </View>
    );
  }
  return null;
}

export function DrawerItemView({ item }: { item: DrawerItem }) {
  // For a row other than logout this stays false whatever the store says, so only the logout row
  // shows the sign-out spinner.
  const isSigningOut = useAppSelector(
    ({ authStore }) => item.name === 'logout' && authStore.logoutInProgress,
  );
  const { isBusy, press } = useSlowPress(() => open(item));
  return (
    <TouchableView onPress={press} style={styles.row}>
      <Image source={lobbyImages[item.icon]} width={normalize(18)} height={normalize(18)} />
      <Row contentGravity="flex-start" gap={normalize(8)} flex>
        <Text fontSize={14} lineHeight={normalize(17.5)}>
          {item.label}
        </Text>
        <ItemTag name={item.name} />
      </Row>
      {(isSigningOut || isBusy) && <ActivityIndicator size="small" color={PALETTE.link} />}
      {item.name !== 'logout' && (
        <Image source={lobbyImages.rightArrowCurved} width={normalize(16)} height={normalize(16)} />
      )}
    </TouchableView>
  );
}

/**
 * The tag has no background here because it depends on the KYC status and is added inline. The
 * badge's colour is fixed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: normalize(43),
    gap: normalize(12),
    paddingHorizontal: normalize(13),
  },
  tag: {
    borderRadius: normalize(4),
    paddingHorizontal: normalize(6),
    paddingVertical: normalize(1),
  },
  badge: {
    width: normalize(14),
    height: normalize(14),
    borderRadius: normalize(4),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.alarm,
  },
});
