import { PALETTE } from '@device/views/palette';
import type { EventParameters } from '@kyc/engine/types';
import { closeDialog } from '@platform/core/actions/dialog';
import type { DialogProps } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { AppRoutes } from '@platform/core/routes';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { getBrandName, getBrandSupport } from '@platform/core/utils/text';
import { isOstraModalEnabled } from '@platform/kyc/experiment';
import { initOstraKycCheck, openKyc, verifyIdentity } from '@platform/kyc/kycCheck';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { CustomModal } from '@platform/ui/CustomModal';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  type KycPopupType,
  kycPopupTexts,
  trackKycDismissal,
  trackKycInBothServices,
} from './kycPopup';
import { noticeStyles } from './noticeStyles';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    POPUP_KYC: {
      kycModalType: KycPopupType;
      onClose?: () => void;
      /** Text from the server that replaces the default explanation. */
      limitText?: string;
      trackingProps: Record<string, unknown>;
      /** Identity check that the KYC SDK starts, and the data for it. */
      ostraSdkParams?: { route: string; rules: EventParameters };
    };
  }
}

const fill = (text = '') => getBrandSupport(getBrandName(text));

/**
 * Closes this dialog if the KYC SDK has not replaced it with its own. Otherwise it would stay open
 * invisibly, and no queued dialog could appear.
 */
function closeIfStillOpen(): void {
  if (getPlatformState().dialog.type === PlatformModalType.POPUP_KYC) {
    dispatchAction(closeDialog());
  }
}

/**
 * Asks the player to verify their identity, which is necessary for the next step. For players whose
 * KYC SDK has its own dialog for this, starts the SDK and renders nothing.
 */
export default function KycPopup({ onClose, data }: DialogProps<'POPUP_KYC'>) {
  const { kycModalType, limitText, trackingProps, ostraSdkParams } = data;
  const texts = useSelector(({ splashStore }: PlatformState) => splashStore.kycModalInfo);
  // Whether the KYC SDK shows its own dialog instead of this one.
  const [hasSdkDialog] = useState(isOstraModalEnabled);
  const initialData = useRef({ trackingProps, ostraSdkParams });
  useEffect(() => {
    const { trackingProps: details, ostraSdkParams: check } = initialData.current;
    trackKycInBothServices('VIEW', details);
    const kycPopupShownTime = Date.now();
    const { userId } = getPlatformState().authStore;
    void AsyncStorageProvider.setKycSuperProperties({ ...details, kycPopupShownTime, userId });
    if (hasSdkDialog && check) {
      void initOstraKycCheck(check.route, check.rules, true).then(closeIfStillOpen);
    }
  }, [hasSdkDialog]);

  function dismiss(): void {
    trackKycDismissal(kycModalType);
    onClose();
    data.onClose?.();
  }

  function verify(): void {
    Keyboard.dismiss();
    dismiss();
    trackKycInBothServices('BUTTON', trackingProps);
    if (ostraSdkParams) {
      const page = { name: AppRoutes.KYC_UPDATE, params: trackingProps };
      void verifyIdentity(ostraSdkParams.route, ostraSdkParams.rules, page);
    } else {
      void openKyc(trackingProps);
    }
  }

  if (hasSdkDialog && ostraSdkParams) {
    return null;
  }
  const { title, subtitle, button = '' } = kycPopupTexts(kycModalType, texts ?? {}, fill);
  return (
    <CustomModal
      alignAt="bottom"
      animationDuration={180}
      isDisplay
      isShowCloseButton
      onDone={dismiss}
    >
      <View style={noticeStyles.sheet}>
        <Image source={{ uri: CdnImages.rocKyc }} style={noticeStyles.picture} />
        <VXText style={noticeStyles.title} type={fontType.BC_18} weight={FONTS.semiBold}>
          {title}
        </VXText>
        <VXText color={PALETTE.quiet} style={noticeStyles.text} type={fontType.BC_14}>
          {limitText || subtitle}
        </VXText>
        <GradientButtonWithLoader buttonLabel={button} onButtonPress={verify} />
      </View>
    </CustomModal>
  );
}
