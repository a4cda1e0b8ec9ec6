/*
 * Draws the bank account screen for outcomes other than success from the result of
 * `useBankAccount`, which the caller passes in. It keeps no state of its own: the entries fill the
 * card, `failure` supplies the messages, and the payout state decides whether a retry is offered.
 * Pressing the button hands control back to the hook through `handleValidate`.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Breakline, Card } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { StyleSheet, View } from 'react-native';
import { PayoutState } from '../payoutState';
import { SafeAreaScreen } from '../ui/SafeAreaScreen';
import { TitleBar } from '../ui/TitleBar';
import type { useBankAccount } from './useBankAccount';

interface BankFailureProps {
  /**
   * Must be the result of the hook call that holds the user's entries, because a second call would
   * have its own state.
   */
  account: ReturnType<typeof useBankAccount>;
  texts: BankConfig['failureScreen'];
  /** Returns to the form after a refusal, and otherwise leaves the screen. */
  onBackPress: () => void;
}

/**
 * Shows that the bank account was refused, or isn't decided yet. After a refusal the user can
 * submit it again, or go back and correct it.
 */
export function BankFailure({ account, texts, onBackPress }: BankFailureProps) {
  const { entries, failure, handleValidate, state } = account;
  // Only FAILED brings up the retry message and the button. In all other states the card and
  // `failure?.message` still appear, without a way to submit again.
  const isRefused = state === PayoutState.FAILED;
  // The labels are matched by position, so a different order in the configuration would put them
  // above the wrong values.
  const [methodLabel, ifscLabel, numberLabel] = texts.cardColumns;
  // The IFSC is in capitals only for display: "abcd0123456" is shown as "ABCD0123456", while
  // `entries` stays as typed.
  return (
    <SafeAreaScreen>
      <TitleBar onBackPress={onBackPress} title={texts.title} />
      <View style={styles.content}>
        <Card style={styles.card}>
          <View style={styles.row}>
            <Icon src={{ uri: texts.icon }} variant="xs" />
            <Text color="errorRed" variant="h2Bold">
              {texts.cardTitle}
            </Text>
          </View>
          <Breakline />
          <View style={styles.row}>
            <Column label={methodLabel} value="IMPS" />
            <Column label={ifscLabel} value={entries.ifsc.toUpperCase()} />
          </View>
          <View style={styles.row}>
            <Column label={numberLabel} value={entries.accountNumber} />
          </View>
        </Card>
        <View style={styles.row}>
          <Icon src={{ uri: texts.icon }} variant="xs" />
          <Text color="errorRed" role="alert" style={styles.filling}>
            {failure?.message}
          </Text>
        </View>
        {isRefused && <Text color="secondaryText">{failure?.retryMessage}</Text>}
      </View>
      {isRefused && (
        <CustomButtonComponent
          buttonVariant="primaryButton"
          onPress={handleValidate}
          showLoader
          style={styles.foot}
          title={texts.primaryCTA}
        />
      )}
    </SafeAreaScreen>
  );
}

/**
 * Columns in the same row share its width equally, and a single one takes all of it.
 */
function Column({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.filling}>
      <Text color="tertiaryText" variant="h4Medium">
        {label}
      </Text>
      <Text variant="h3Bold">{value}</Text>
    </View>
  );
}

/**
 * `content` takes the free height, which keeps the button at the bottom.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: responsivePX(16), padding: responsivePX(16) },
  card: { gap: responsivePX(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(8) },
  filling: { flex: 1 },
  foot: { padding: responsivePX(16) },
});
