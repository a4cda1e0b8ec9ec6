import { BaseModal, type BaseModalProps } from '@kyc/base/ui/BaseModal';
import { type DialogActions, DialogBody, type DialogTexts } from '@kyc/base/ui/ModalComponent';
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { CustomButtonComponent } from './CustomButtonComponent';

export interface CustomModalProps extends BaseModalProps, DialogTexts, DialogActions {
  /** Before the second text. */
  subHeaderIcon?: ImageSourcePropType;
}

/**
 * A dialog with the buttons that the workflow wants. With the variant "decision" it has both;
 * otherwise the one that there is takes text and action of the secondary button.
 */
export function CustomModalComponent(props: CustomModalProps) {
  const isDecision = props.variant === 'decision';
  const secondary = (
    <CustomButtonComponent
      key="secondary"
      buttonVariant={isDecision ? 'secondaryButton' : 'primaryButton'}
      disabled={props.disableSecondaryButton}
      onPress={props.onSecondaryBtnClick}
      showLoader
      style={styles.sharing}
      title={props.secondaryBtnText}
    />
  );
  const primary = (
    <CustomButtonComponent
      key="primary"
      buttonVariant="primaryButton"
      disabled={props.disablePrimaryButton}
      onPress={props.onPrimaryBtnClick}
      showLoader
      style={styles.sharing}
      title={props.primaryBtnText}
    />
  );
  return (
    <BaseModal {...props} closeBtnSrc={undefined}>
      <DialogBody {...props} actions={isDecision ? [secondary, primary] : [secondary]} />
    </BaseModal>
  );
}

const styles = StyleSheet.create({ sharing: { flex: 1 } });
