/*
 * Draws the form that both money screens share: a balance line, a field for the amount, an error
 * text and a button. What is typed is kept as text and turned into a number on every render. That
 * number feeds the button's label, decides whether it can be pressed and goes to `onSubmit`. The
 * transfer itself, its busy state and its error belong to the screen that passes the props.
 */
import { rupeeSymbol } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { TextInput } from '@platform/ui/fields';
import { COLORS, FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  title: string;
  /** In rupees. */
  startAmount: number;
  balanceLabel: string;
  /**
   * In rupees; shown with two decimals, so 50 appears as 50.00.
   */
  balance: number;
  /** What really happens to the money. */
  note: string;
  /** Stands before the amount on the button. */
  verb: string;
  isBusy: boolean;
  /**
   * Error text of the last try; an empty string hides the line.
   */
  problem: string;
  onSubmit: (amount: number) => void;
  goBack: () => void;
}

/**
 * Tested against the whole text after each change, so unfinished input has to pass too: an empty
 * field, "12." and ".5". "999999.99" is the largest amount that passes, while "1000000" and
 * "1.234" are refused and leave the text as it was.
 */
const AMOUNT = /^\d{0,6}(\.\d{0,2})?$/;

export function AmountForm(props: Props) {
  // Kept as text because a number would lose the point of "12." while the player is still typing.
  // `startAmount` counts on the first render alone; a later change of it doesn't overwrite the
  // field. Zero leaves the field empty.
  const [text, setText] = useState(props.startAmount > 0 ? String(props.startAmount) : '');
  // An empty field gives 0 and a lone "." gives NaN. The label shows 0 for both, and `!(amount >=
  // 1)` disables the button for both, whereas `amount < 1` would be false for NaN.
  const amount = Number(text);
  return (
    <View style={styles.screen}>
      <DefaultHeader goBack={props.goBack} pageNameCt={props.title} />
      <View style={styles.card}>
        <View style={styles.row}>
          <VXText color={COLORS.white9} type={fontType.BC_12}>
            {props.balanceLabel}
          </VXText>
          <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
            {rupeeSymbol + props.balance.toFixed(2)}
          </VXText>
        </View>
        <View style={styles.box}>
          <VXText type={fontType.BC_20} weight={FONTS.semiBold}>
            {rupeeSymbol}
          </VXText>
          <TextInput
            accessibilityLabel="Amount"
            inputMode="decimal"
            onChangeText={(changed) => AMOUNT.test(changed) && setText(changed)}
            style={styles.input}
            value={text}
          />
        </View>
        {props.problem ? (
          <VXText color="#FF606A" role="alert" type={fontType.BC_12}>
            {props.problem}
          </VXText>
        ) : null}
        <GradientButtonWithLoader
          buttonLabel={`${props.verb} ${rupeeSymbol}${amount || 0}`}
          customButtonContainerStyle={styles.button}
          disabled={!(amount >= 1)}
          inProgress={props.isBusy}
          onButtonPress={() => props.onSubmit(amount)}
          showLoader={props.isBusy}
        />
        <VXText color={COLORS.white9} style={styles.note} type={fontType.BC_10}>
          {props.note}
        </VXText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  card: {
    gap: normalize(16),
    margin: normalize(16),
    padding: normalize(16),
    borderRadius: normalize(12),
    borderWidth: 1,
    borderColor: '#48306C',
    backgroundColor: '#24143C',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    height: normalize(56),
    paddingHorizontal: normalize(16),
    borderRadius: normalize(10),
    borderWidth: 1,
    borderColor: '#5A3F86',
    backgroundColor: '#170C29',
  },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: FONTS.semiBold,
    fontSize: normalize(20),
    color: COLORS.white,
  },
  button: { paddingVertical: normalize(12) },
  note: { textAlign: 'center', lineHeight: normalize(15) },
});
