/*
 * Shows a popup whose button restarts the app. Leaving it without a restart works only if the
 * opener set `closable`; the dialog then closes and the app also goes back one screen if it can.
 */
import { restartApp } from '@device/phone/restart';
import type { DialogProps } from '@platform/core/area';
import { getNavigation } from '@platform/core/navigation';
import { CdnImages } from '@platform/ui/CdnImages';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    RESTART_MODAL: { message?: string; closable?: boolean };
  }
}

/** Asks the player to restart the app, for changes that only have an effect after a restart. */
export default function RestartModal({ onClose, data }: DialogProps<'RESTART_MODAL'>) {
  const { message = 'Restart the app to continue', closable = false } = data;
  function leave(): void {
    // Hiding the cross isn't the only barrier: without `closable` this handler does nothing,
    // whatever calls it.
    if (closable) {
      onClose();
      const navigation = getNavigation();
      // Without a navigation object or an earlier screen, only the dialog closes.
      if (navigation?.canGoBack()) {
        navigation.goBack();
      }
    }
  }
  return (
    <FeaturePopup
      buttonText="Restart Now"
      imgUrl={CdnImages.icGear}
      onBtnPress={restartApp}
      onClose={leave}
      popupTitle="Quick update"
      showCrossButton={closable}
      updateHeader="Restart the App"
      updateMessage={message}
    />
  );
}
