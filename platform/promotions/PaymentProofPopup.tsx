/*
 * Shows a notice with a single button and reports its display and its closing to analytics. The
 * button and the modal's own `onDone` share one handler, so both ways out have the same effects
 * and are both tracked as a button click. The body text is a translated template that gets the
 * app's name and support address.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { KivoraPlatform } from '@platform/core/registry';
import { stringFormatting } from '@platform/core/utils/text';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { CustomModal } from '@platform/ui/CustomModal';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect } from 'react';
import { View } from 'react-native';
import { trackPaymentProof } from './kycPopup';
import { noticeStyles } from './noticeStyles';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    POPUP_PAYMENT_PROOF: {
      paymentProofModalType: string;
      /**
       * Callback of the code that opened the popup. It is separate from the component's own
       * `onClose` prop, which closes the dialog.
       */
      onClose: () => void;
      data?: { userId?: string };
    };
  }
}

const text = textsOf('paymentProofPopup');

/**
 * Shown to players who are blocked until they have proved a payment. Says that the support team
 * will call them.
 */
export default function PaymentProofPopup({ onClose, data }: DialogProps<'POPUP_PAYMENT_PROOF'>) {
  // The inner `data` may be missing. The default `{}` keeps the destructuring from throwing and
  // leaves `userId` undefined.
  const { paymentProofModalType: kind, data: { userId } = {} } = data;
  // Reports another view if the kind or the user changes while the popup is mounted.
  useEffect(() => trackPaymentProof('VIEW', kind, userId), [kind, userId]);

  function leave(): void {
    // The dialog is closed before the opener's callback runs, so that callback can't keep the
    // close call or the tracking from happening if it throws.
    onClose();
    trackPaymentProof('BUTTON_CLICK', kind, userId);
    data.onClose();
  }

  const names = [KivoraPlatform.getAppName(), KivoraPlatform.getSupportEmail()];
  return (
    <CustomModal alignAt="bottom" animationDuration={180} isDisplay onDone={leave}>
      <View style={noticeStyles.sheet}>
        <Image source={{ uri: CdnImages.rocPayProof }} style={noticeStyles.picture} />
        <VXText style={noticeStyles.title} type={fontType.BC_18} weight={FONTS.semiBold}>
          {text('heading')}
        </VXText>
        <VXText color={PALETTE.quiet} style={noticeStyles.text} type={fontType.BC_14}>
          {stringFormatting(text('paymentProofInfo'), names)}
        </VXText>
        <GradientButtonWithLoader buttonLabel={text('okay')} onButtonPress={leave} />
      </View>
    </CustomModal>
  );
}
