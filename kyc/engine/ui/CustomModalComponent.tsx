import { ModalComponent, type ModalComponentProps } from '@kyc/base/ui/ModalComponent';
import { CustomButtonComponent } from './CustomButtonComponent';

type CustomModalProps = Omit<ModalComponentProps, 'ButtonComponent' | 'closeBtnSrc'>;

/**
 * A dialog with buttons in the styles of the current workflow. The variant "decision" shows both
 * buttons. Otherwise there is one button, with the text and action of the secondary one.
 */
export function CustomModalComponent(props: CustomModalProps) {
  const only = props.variant !== 'decision' && {
    primaryBtnText: props.secondaryBtnText,
    onPrimaryBtnClick: props.onSecondaryBtnClick,
    disablePrimaryButton: props.disableSecondaryButton,
  };
  return <ModalComponent {...props} {...only} ButtonComponent={CustomButtonComponent} />;
}
