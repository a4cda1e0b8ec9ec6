import { useTheme } from '@kyc/base/theme/context';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { useKycState } from '@kyc/engine/kycState';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import type { MainScreenConfig } from '@kyc/engine/uiConfig';

interface AddressErrorDialogProps {
  landing: MainScreenConfig;
  /**
   * Whether the landing screen is in front. The error can already be set while another screen
   * covers it.
   */
  isInFront: boolean;
}

/** Shows once why the address document that the user has just submitted was not accepted. */
export function AddressErrorDialog({ landing, isInFront }: AddressErrorDialogProps) {
  const { colors, typography } = useTheme();
  const { addressErrorMsg } = useKycState();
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
