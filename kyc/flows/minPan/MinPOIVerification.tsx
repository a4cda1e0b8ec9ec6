/*
 * Shows the PAN's details on three screens that share one layout and differ in their texts and in
 * what the main button does. On the confirmation screen the button sends the number to the gateway
 * and passes the reply to the parent, which then changes `screen`. On the other two it closes the
 * sheet. The component stays mounted while the parent moves between these screens, so its effects
 * depend on the props that change with them.
 */
import { announce } from '@device/screen/announce';
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Card } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import { minPOICompleteVerification } from '@kyc/engine/gateway/numbers';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UserDocument } from '@kyc/engine/types';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import type { MinPoiDetailsConfig } from '@kyc/engine/uiConfig';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fillIn } from '../fillIn';
import type { Screen, VerificationDetails } from './rules';

interface MinPOIVerificationProps {
  /**
   * The form handles the two excluded screens.
   */
  screen: Exclude<Screen, 'inputScreen' | 'failureScreen'>;
  uiConfig: MinPoiDetailsConfig;
  verificationDetails: VerificationDetails;
  /**
   * With true, the app's `onComplete` is called after `onAbort`. Without an argument, only
   * `onAbort` is.
   */
  closeModal: (isComplete?: boolean) => void;
  onEditClick: () => void;
  onConfirmation: (reply: GatewayReply<UserDocument> | undefined) => void;
}

/**
 * Shows the number and the registered name of a PAN that is to be confirmed, in review or verified.
 */
export function MinPOIVerification({
  screen,
  uiConfig: { title, detailsSection, infoSection, primaryCTAText },
  verificationDetails: { documentNumber = '', registeredDetails, taskId },
  closeModal,
  onEditClick,
  onConfirmation,
}: MinPOIVerificationProps) {
  const { warningYellow } = useTheme().colors;
  const { fields, isEditEnabled, editCTAText } = detailsSection;
  // Depends on `screen` alone, so the event is sent when the confirmation appears and not again
  // when other props change.
  useEffect(() => {
    if (screen === 'confirmationScreen') {
      trackEvent('MP_CONFIRMPANSCREEN_LOADED', { documentName: 'pan' });
    }
  }, [screen]);

  // This screen replaces the form in the same sheet, which screen readers wouldn't notice.
  useEffect(() => announce(title), [title]);

  const confirm = async () => {
    // Marks the press itself. The parent sends an event of the same name after the reply, with the
    // resulting status or error.
    trackEvent('MP_CONFIRMPANSCREENCONFIRMATIONBUTTON_CLICKED', { documentName: 'pan' });
    // The configuration decides under which name the number is sent. With the key "pan_number",
    // the request contains `{ pan_number: documentNumber }`.
    const { key } = fields.documentNumber;
    // The task id comes from the reply to the first request. If it or the key is absent, no
    // request is made and the screen stays.
    if (key && taskId) {
      onConfirmation(await minPOICompleteVerification(taskId, { [key]: documentNumber }));
    }
  };
  // Needs an entry for each value that `screen` can have, or `actions[screen]` below doesn't
  // compile.
  const actions = {
    confirmationScreen: confirm,
    // Called without arguments on purpose: if the button passed something to `closeModal`, it
    // would be taken for `isComplete`, and a check in review would be reported as complete.
    inProgressScreen: () => closeModal(),
    successScreen: () => closeModal(true),
  };
  // The labels are also the React keys of the rows, so the two configured names must differ.
  // Without a registered name, the second row has a label and no value.
  const rows = [
    [fields.documentNumber.name, documentNumber],
    [fields.name.name, registeredDetails?.name],
  ];
  return (
    <View style={styles.view}>
      <Text accessibilityRole="header" style={styles.title} variant="h1Bold">
        {title}
      </Text>
      <Card style={styles.card}>
        <View style={styles.rows}>
          {rows.map(([label, value]) => (
            <View key={label}>
              <Text color="tertiaryText" variant="h4Medium">
                {label}
              </Text>
              <Text variant="h3Bold">{value}</Text>
            </View>
          ))}
        </View>
        {isEditEnabled && (
          <CustomButtonComponent
            buttonStyle={styles.edit}
            buttonVariant="secondaryButton"
            onPress={onEditClick}
            title={editCTAText}
            titleVariant="h4Bold"
          />
        )}
      </Card>
      {infoSection && (
        <Card style={[styles.info, { borderColor: warningYellow }]}>
          <Icon src={{ uri: infoSection.icon }} variant="xs" />
          <Text style={styles.filling} variant="h4Medium">
            {fillIn(infoSection.text, 'name', registeredDetails?.name)}
          </Text>
        </Card>
      )}
      <CustomButtonComponent
        buttonVariant="primaryButton"
        onPress={actions[screen]}
        showLoader
        title={primaryCTAText}
      />
    </View>
  );
}

/**
 * `rows` and `filling` take the width that the edit button and the icon leave, so long texts wrap
 * beside them.
 */
const styles = StyleSheet.create({
  view: { gap: responsivePX(12) },
  title: { marginRight: responsivePX(32), marginBottom: responsivePX(4) },
  card: { flexDirection: 'row', alignItems: 'flex-start', padding: responsivePX(11) },
  rows: { flex: 1, gap: responsivePX(8) },
  edit: { minWidth: responsivePX(92), minHeight: responsivePX(32) },
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(10),
    marginBottom: responsivePX(8),
    padding: responsivePX(11),
  },
  filling: { flex: 1 },
});
