import { useTheme } from '@kyc/base/theme/context';
import { Bootstrap } from '../Bootstrap';
import { useCheck } from '../check';
import { CustomModalComponent } from '../ui/CustomModalComponent';
import type { MainScreenConfig } from '../uiConfig';

interface AddressErrorDialogProps {
  landing: MainScreenConfig;
  /** The screen that has found the reason may still be above this one. */
  isInFront: boolean;
}

/** Says once why an address document that was just sent has failed. */
export function AddressErrorDialog({ landing, isInFront }: AddressErrorDialogProps) {
  const { colors, typography } = useTheme();
  const { addressErrorMsg } = useCheck();
  return (
    <CustomModalComponent
      headerTxt={landing.errorPopup.heading}
      headerTxtStyle={[typography.h1Bold, { textAlign: 'left', color: colors.primaryText }]}
      onClose={Bootstrap.clearAddressErrorMsg}
      onSecondaryBtnClick={Bootstrap.clearAddressErrorMsg}
      secondaryBtnText={landing.errorPopup.cta}
      subHeaderIcon={{ uri: landing.icons.errorTriangle }}
      subHeaderTxt={addressErrorMsg}
      subHeaderTxtStyle={[typography.h3Regular, { textAlign: 'left', color: colors.errorRed }]}
      variant="action"
      visible={isInFront && addressErrorMsg !== ''}
    />
  );
}
