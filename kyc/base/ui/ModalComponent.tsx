import type { ComponentType, ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { responsivePX } from '../theme/responsivePX';
import { BaseModal, type BaseModalProps } from './BaseModal';
import { Button, type ButtonProps } from './Button';
import { Icon } from './Icon';
import { Text } from './Text';

interface DialogTexts {
  /** Large image at the top. */
  modalIcon?: ImageSourcePropType;
  headerTxt?: string;
  headerTxtStyle?: StyleProp<TextStyle>;
  subHeaderTxt?: string;
  subHeaderTxtStyle?: StyleProp<TextStyle>;
  /** Shown before `subHeaderTxt`. */
  subHeaderIcon?: ImageSourcePropType;
  /** Shown between the texts and the buttons. */
  additionalSection?: ReactNode;
  /** Shown below the buttons. */
  secondaryAdditionalSection?: ReactNode;
  /** Applies to the row of buttons. */
  actionContainerStyle?: StyleProp<ViewStyle>;
}

interface DialogActions {
  /** "decision" shows both buttons. Otherwise there is only the primary one. */
  variant?: 'decision' | 'action';
  primaryBtnText?: string;
  onPrimaryBtnClick?: () => unknown;
  disablePrimaryButton?: boolean;
  secondaryBtnText?: string;
  onSecondaryBtnClick?: () => unknown;
  disableSecondaryButton?: boolean;
}

interface DialogBodyProps extends DialogTexts {
  /** The buttons. They share the width equally. */
  actions: readonly ReactNode[];
  /** Shown between the image and the texts. */
  children?: ReactNode;
}

/** Content of the dialog, without its frame. */
function DialogBody({
  modalIcon,
  headerTxt,
  headerTxtStyle,
  subHeaderIcon,
  subHeaderTxt,
  subHeaderTxtStyle,
  additionalSection,
  secondaryAdditionalSection,
  actionContainerStyle,
  actions,
  children,
}: DialogBodyProps) {
  return (
    <>
      {modalIcon && (
        <View style={styles.picture}>
          <Icon src={modalIcon} variant="xl" />
        </View>
      )}
      {children}
      <View style={styles.column}>
        {headerTxt ? (
          <Text
            accessibilityRole="header"
            style={[styles.header, !modalIcon && styles.besideClose, headerTxtStyle]}
            variant="h1Bold"
          >
            {headerTxt}
          </Text>
        ) : null}
        {subHeaderTxt ? (
          <View style={styles.subHeader}>
            {subHeaderIcon && (
              <Icon imageStyle={styles.besideText} src={subHeaderIcon} variant="xxs" />
            )}
            <Text color="secondaryText" style={[styles.filling, subHeaderTxtStyle]}>
              {subHeaderTxt}
            </Text>
          </View>
        ) : null}
        {additionalSection}
        <View style={[styles.actions, actionContainerStyle]}>{actions}</View>
        {secondaryAdditionalSection}
      </View>
    </>
  );
}

export interface ModalComponentProps extends BaseModalProps, DialogTexts, DialogActions {
  ButtonComponent?: ComponentType<ButtonProps>;
}

/** A dialog with an image, two texts and one or two buttons. */
export function ModalComponent({ ButtonComponent = Button, ...props }: ModalComponentProps) {
  const primary = (
    <ButtonComponent
      // After a change of the variant the button has another action. A new key resets its loader.
      key={props.variant ?? 'action'}
      buttonVariant="primaryButton"
      disabled={props.disablePrimaryButton}
      onPress={props.onPrimaryBtnClick}
      showLoader
      style={styles.sharing}
      title={props.primaryBtnText}
    />
  );
  const secondary = (
    <ButtonComponent
      key="secondary"
      buttonVariant="secondaryButton"
      disabled={props.disableSecondaryButton}
      onPress={props.onSecondaryBtnClick}
      showLoader
      style={styles.sharing}
      title={props.secondaryBtnText}
    />
  );
  return (
    <BaseModal {...props}>
      <DialogBody
        {...props}
        actions={props.variant === 'decision' ? [secondary, primary] : [primary]}
      />
    </BaseModal>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginTop: responsivePX(24) },
  column: { marginHorizontal: responsivePX(16), marginBottom: responsivePX(16) },
  header: { marginTop: responsivePX(12), textAlign: 'center' },
  besideClose: { marginRight: responsivePX(32) },
  subHeader: {
    flexDirection: 'row',
    gap: responsivePX(8),
    marginTop: responsivePX(8),
  },
  // Centres the icon on the first line of text.
  besideText: { marginTop: 2.5 },
  filling: { flex: 1, textAlign: 'center' },
  actions: { flexDirection: 'row', gap: responsivePX(16), marginTop: responsivePX(16) },
  sharing: { flex: 1 },
});
