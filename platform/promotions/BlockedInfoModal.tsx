/*
 * Shows a bottom sheet with a picture, an explanation with the support address, and one button.
 * Dismissing the sheet and pressing the button take the same path, so the caller's `goBack` runs
 * in both cases.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { KivoraPlatform } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';

import { noticeStyles } from './noticeStyles';

/**
 * Adds this dialog to the shared `Dialogs` interface by declaration merging.
 * `DialogProps<'BLOCKED_INFO'>` below takes the type of `data` from it.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    BLOCKED_INFO: { goBack?: () => void };
  }
}

const text = textsOf('userBlocking');

/** Tells an employee of the company that employees can't play cash games. */
export default function BlockedInfoModal({ onClose, data }: DialogProps<'BLOCKED_INFO'>) {
  // Closes the dialog before going back. `goBack` is optional: without it, the player stays on the
  // screen from which the dialog was opened.
  const leave = () => {
    onClose();
    data.goBack?.();
  };
  return (
    <BottomSheet onDismiss={leave} style={noticeStyles.sheet}>
      <Image
        source={{ uri: CdnImages.icInternalBlock }}
        style={{ width: normalize(80), height: normalize(80), alignSelf: 'center' }}
      />
      <VXText style={noticeStyles.text} type={fontType.BC_14}>
        {text('internalInfo')}{' '}
        <VXText color={PALETTE.link} type={fontType.BC_14} weight={FONTS.semiBold}>
          {KivoraPlatform.getSupportEmail()}
        </VXText>
      </VXText>
      <GradientButtonWithLoader buttonLabel={text('okButton')} onButtonPress={leave} />
    </BottomSheet>
  );
}
