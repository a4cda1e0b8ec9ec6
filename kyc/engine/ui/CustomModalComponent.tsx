import { ModalComponent, type ModalComponentProps } from '@kyc/base/ui/ModalComponent';
import { CustomButtonComponent } from './CustomButtonComponent';

type CustomModalProps = Omit<ModalComponentProps, 'ButtonComponent' | 'closeBtnSrc'>;

/**
 * A dialog with the buttons that the workflow wants. With the variant "decision" it has both;
 * otherwise the one that there is takes text and action of the secondary button.
 */
export function CustomModalComponent(props: CustomModalProps) {
  const only = props.variant !== 'decision' && {
    primaryBtnText: props.secondaryBtnText,
    onPrimaryBtnClick: props.onSecondaryBtnClick,
    disablePrimaryButton: props.disableSecondaryButton,
  };
  return <ModalComponent {...props} {...only} ButtonComponent={CustomButtonComponent} />;
}
