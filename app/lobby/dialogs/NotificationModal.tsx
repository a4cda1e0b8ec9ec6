/*
 * Shows a popup whose Allow button starts the permission request, and logs the showing and the
 * press as the same event with different properties. If the permission is granted, `onSuccess`
 * runs before the dialog closes; if not, the dialog just closes.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { LeaderboardPopup } from '@app/ui/dialogs/LeaderboardPopup';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { DEFAULT_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';
import { requestNotificationPermission } from './notificationPermission';

/** Explains why notifications are useful, before the system asks for the permission. */
export default function NotificationModal({
  onClose,
  info: { onSuccess },
}: LobbyDialogProps<'NOTIFICATION_PERMISSION'>) {
  // The empty dependency list ties the event to the mount, so later renders do not log it again.
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.NOTIFICATION_MODAL, { shownRequestPopup: true });
  }, []);
  const allow = async () => {
    mixpanelEvent(MixpanelEvents.NOTIFICATION_MODAL, { requesting: true });
    // The dialog stays open while the request is pending. A refusal skips only the callback.
    if (await requestNotificationPermission()) {
      onSuccess?.();
    }
    onClose();
  };
  // The cross calls `onClose` directly, so it neither asks for the permission nor runs
  // `onSuccess`. `void` in the button's handler drops the promise of `allow`, as nothing waits for
  // it there.
  return (
    <LeaderboardPopup
      isDarkTheme
      showCloseBtn
      onCloseBtnClick={onClose}
      blockHardwareBack={false}
      title="Allow Notification"
      description="Never miss out on the latest Rara Tarvine app updates"
      imageView={
        <Image source={lobbyImages.bellYellow} width={normalize(75)} height={normalize(75)} />
      }
      containerStyle={styles.sheet}
    >
      <View style={styles.button}>
        <BouncyButton
          accessibilityLabel="Allow"
          buttonType={BouncyButtonType.GREEN_WHITE}
          onPress={() => void allow()}
        >
          <Text fontSize={16} weight="semibold">
            Allow
          </Text>
        </BouncyButton>
      </View>
    </LeaderboardPopup>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: DEFAULT_THEME.modalBackground },
  button: { marginTop: normalize(32) },
});
