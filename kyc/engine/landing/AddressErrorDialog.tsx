import { useTheme } from '@kyc/base/theme/context';
import { useState } from 'react';
import { Bootstrap } from '../Bootstrap';
import { CustomModalComponent } from '../ui/CustomModalComponent';
import type { MainScreenConfig } from '../uiConfig';

/** Says once why an address document that was just sent has failed. */
export function AddressErrorDialog({ landing }: { landing: MainScreenConfig }) {
  const { colors, typography } = useTheme();
  const [, draw] = useState(0);
  const message = Bootstrap.getAddressErrorMsg();
  const close = () => {
    Bootstrap.clearAddressErrorMsg();
    draw((count) => count + 1);
  };
  return (
    <CustomModalComponent
      headerTxt={landing.errorPopup.heading}
      headerTxtStyle={[typography.h1Bold, { textAlign: 'left', color: colors.primaryText }]}
      onClose={close}
      onSecondaryBtnClick={close}
      secondaryBtnText={landing.errorPopup.cta}
      subHeaderIcon={{ uri: landing.icons.errorTriangle }}
      subHeaderTxt={message}
      subHeaderTxtStyle={[typography.h3Regular, { textAlign: 'left', color: colors.errorRed }]}
      variant="action"
      visible={message !== ''}
    />
  );
}
