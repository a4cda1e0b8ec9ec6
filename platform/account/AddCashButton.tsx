/*
 * Shows the wallet balance in a pill that leads to adding cash. What appears comes from the Redux
 * store: `authStore` decides whether there is a button at all, and `profileStore` supplies the
 * balance and whether it has been fetched. Focusing the screen starts a load whose result the
 * component doesn't take directly; it renders again when the store changes. `isFirstVariant`
 * selects the golden look and drops the rupee symbol.
 */
import { PALETTE } from '@device/views/palette';
import { languagesJson } from '@platform/config/languages';
import { rupeeSymbol } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { getFormattedAmount } from '@platform/core/utils/format';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { COLORS } from '@platform/ui/colors';
import { FONTS, GRADIENTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { onAddCashPress, onFirstBalanceFetch } from './addCash';
import { walletBalance } from './sharedProfile';

/**
 * `GREEN` and `GOLD` must have the same keys, because the component picks one of them and reads it
 * without knowing which.
 */
const GREEN = {
  gradient: GRADIENTS.addCashBtnGst,
  color: COLORS.white,
  plus: COLORS.white,
  captionSize: fontType.BC_10,
  amountSize: fontType.BC_12,
};

const GOLD = {
  gradient: GRADIENTS.addCashBtn,
  color: COLORS.black17,
  plus: PALETTE.actDark,
  captionSize: fontType.BC_9,
  amountSize: fontType.BC_10,
};

function refreshBalance(): void {
  // The flag is read before the load starts, so `onFirstBalanceFetch` follows only a load that
  // began without a fetched balance. With undefined, `then` just passes the result on.
  const { balanceFetched } = getPlatformState().profileStore;
  void walletBalance.load().then(balanceFetched ? undefined : onFirstBalanceFetch);
}

/**
 * Header button that shows the balance and opens the page for adding cash. Fetches the balance at
 * each visit of the screen.
 */
export function AddCashButton({ isFirstVariant = false }: { isFirstVariant?: boolean }) {
  // The empty dependency list keeps the callback identical between renders. A new function each
  // time would run the effect, and so the fetch, again at every render. As a hook, it has to stand
  // above the early return.
  useFocusEffect(useCallback(refreshBalance, []));
  const isSignedIn = useSelector(({ authStore }: PlatformState) => authStore.userId !== '');
  const profile = useSelector(({ profileStore }: PlatformState) => profileStore);
  if (!isSignedIn) {
    return <View />;
  }
  // Without the dots, the balance would look like 0 until it is fetched.
  const shownAmount = profile.balanceFetched ? getFormattedAmount(profile.totalBalance) : ' …';
  // The symbol goes into both the accessibility label and the visible text, so a screen reader
  // announces the amount as it is shown.
  const symbol = isFirstVariant ? '' : rupeeSymbol;
  const appearance = isFirstVariant ? GOLD : GREEN;
  const label = languagesJson.getValue('headerTitle', 'addCash');
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={`${label}, ${symbol}${shownAmount}`}
        accessibilityRole="button"
        hitSlop={normalize(6)}
        onPress={onAddCashPress}
        style={styles.pill}
      >
        <ButtonBackground buttonStyle={styles.pill} colors={appearance.gradient} />
        <View style={styles.texts}>
          <VXText color={appearance.color} style={styles.caption} type={appearance.captionSize}>
            {label}
          </VXText>
          <VXText
            color={appearance.color}
            style={styles.amount}
            type={appearance.amountSize}
            weight={FONTS.bold}
          >
            {symbol + shownAmount}
          </VXText>
        </View>
        <Plus color={appearance.plus} />
      </Pressable>
    </View>
  );
}

/**
 * Draws the sign from two equal bars, one of them turned by 90 degrees. Both are positioned
 * absolutely, so they overlap in the centre of the circle instead of lying side by side.
 */
function Plus({ color }: { color: string }) {
  return (
    <View style={styles.plus}>
      <View style={[styles.stroke, { backgroundColor: color }]} />
      <View style={[styles.stroke, styles.upright, { backgroundColor: color }]} />
    </View>
  );
}

/**
 * `pill` styles both the pressable and its background, so a change affects both. Its radius of 18
 * is half the height of 36, which rounds the ends fully; the circle of `plus` follows the same
 * rule with 12 and 24.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: normalize(36),
    minWidth: normalize(101),
    borderRadius: normalize(18),
    overflow: 'hidden',
    paddingLeft: normalize(14),
    paddingRight: normalize(6),
  },
  // With `flex: 1` the button wouldn't become wider for a long amount.
  texts: { flexGrow: 1, alignItems: 'flex-end' },
  caption: { lineHeight: normalize(12) },
  amount: { lineHeight: normalize(14) },
  plus: {
    width: normalize(24),
    height: normalize(24),
    borderRadius: normalize(12),
    marginLeft: normalize(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  stroke: {
    position: 'absolute',
    width: normalize(12),
    height: normalize(1.65),
    borderRadius: normalize(1),
  },
  upright: { transform: [{ rotate: '90deg' }] },
});
