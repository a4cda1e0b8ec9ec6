/*
 * Shows a dialog at the bottom of the screen with an optional title, description and button, and
 * reports its display and its button presses to analytics. An effect starts an asynchronous check
 * for the paid app. The result is kept in state and decides both the button's label and whether a
 * press opens the app or the link. Until the check answers, the app counts as not installed, so
 * the label can change while the dialog is visible.
 */
import { isPackageInstalled, openApp } from '@device/links/installedApps';
import { openLink } from '@device/links/links';
import { PALETTE } from '@device/views/palette';
import type { DialogProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { EventCategory, trackCategoryInBothServices } from '@platform/services/analytics/events';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CustomModal } from '@platform/ui/CustomModal';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';

/**
 * Used for the installation check and for opening the app, so that both refer to the same package.
 */
const PAID_APP = 'com.rara.tarvine';

export interface LockedModalData {
  title?: string;
  desc?: string;
  /**
   * The button depends on this flag alone; passing a `link` without it shows no button.
   */
  showLink?: boolean;
  linkText?: string;
  /** Replaces `linkText` if the paid app is installed. */
  launchText?: string;
  /** URL from which the player can get the paid app. */
  link: string;
  /**
   * Sent with both analytics events. If it changes while the dialog is mounted, the effect reports
   * `SHOWN` again and repeats the installation check.
   */
  source: string;
  /**
   * True if omitted. False hides the close button and also leaves `CustomModal` without an
   * `onDone` callback.
   */
  closable?: boolean;
}

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    LOCKED_MODAL: LockedModalData;
  }
}

/**
 * `event` becomes the end of the event name: `CLICK` gives `RARA_PAID_DOWNLOAD_MODAL_CLICK`.
 */
function trackModal(event: 'SHOWN' | 'CLICK', details: object): void {
  trackCategoryInBothServices(EventCategory.MODAL, `RARA_PAID_DOWNLOAD_MODAL_${event}`, {
    ...details,
  });
}

/**
 * Tells the player that a feature or the account is locked. Can show a button that opens or
 * downloads the paid app.
 */
export default function LockedModal({ onClose, data }: DialogProps<'LOCKED_MODAL'>) {
  const { title, desc, showLink, linkText = '', launchText, link, source, closable = true } = data;
  const [installed, setInstalled] = useState(false);
  useEffect(() => {
    trackModal('SHOWN', { source });
    // A failed check is ignored and leaves `installed` unchanged, which is false at first, so the
    // button then uses the link.
    isPackageInstalled(PAID_APP).then(setInstalled, () => {});
  }, [source]);

  function openPaidApp(): void {
    trackModal('CLICK', { source, installed });
    // The dialog stays open after a press, because nothing here calls `onClose`. Failures to open
    // the app or the link are swallowed without a message to the player.
    if (installed) {
      openApp(PAID_APP).catch(() => {});
    } else if (link) {
      openLink(link).catch(() => {});
    }
  }

  return (
    <CustomModal
      alignAt="bottom"
      animationDuration={180}
      isDisplay
      isShowCloseButton={closable}
      onDone={closable ? onClose : undefined}
    >
      <LinearGradient colors={[PALETTE.panelLight, PALETTE.panel]} style={styles.card}>
        <Image source={platformImages['lock-restrict']} style={styles.lock} />
        {title ? (
          <VXText style={styles.centred} type={fontType.BC_20} weight={FONTS.semiBold}>
            {title}
          </VXText>
        ) : null}
        {desc ? (
          <VXText color="rgba(255, 255, 255, 0.7)" style={styles.centred} type={fontType.BC_14}>
            {desc}
          </VXText>
        ) : null}
        {showLink ? (
          <GradientButtonWithLoader
            buttonLabel={(installed && launchText) || linkText}
            customButtonContainerStyle={styles.button}
            onButtonPress={openPaidApp}
          />
        ) : null}
      </LinearGradient>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(24),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
  },
  lock: { width: normalize(64), height: normalize(64), resizeMode: 'contain' },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: normalize(12) },
});
