/*
 * Renders the winnings, the fee and the net result of one game as three rows of a panel.
 * `newWallet` selects one of two layouts, which share the same building blocks for a plain amount
 * and for the total. In the newer layout an amount is either money or discount credits, and the
 * winnings row and the total row decide this separately. The older layout shows money, with bonus
 * and extra cash as a note under each amount.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import {
  formatIndianNumber,
  getCommaSeparatedNumber,
  getSignedCommaSeparatedNumber,
} from '@platform/core/utils/format';
import { COLORS } from '@platform/ui/colors';
import { DCSLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatNetAmount, isLossOfCredits, isRummy, WON_COLOR } from './gameTexts';
import { Panel, Row } from './Panel';
import type { GameRecord } from './vocabulary';

const text = textsOf('gameDetails');

/**
 * Shows the entry fee and the winnings of a game. Fees of older games were paid by other rules,
 * with bonus and extra cash ("EC") instead of discount credits.
 */
export function Breakdown({ game }: { game: GameRecord }) {
  // A falsy `newWallet` selects the old layout, which ignores `dcsUsed` and `dcsWon`.
  return game.newWallet ? (
    <TransactionViewWithDC game={game} />
  ) : (
    <OldTransactionView game={game} />
  );
}

/**
 * `below` may also be `false`, as from a condition with `&&`. React renders nothing for it, so the
 * value then stands alone.
 */
function Amount({ value, below }: { value: string; below?: ReactNode }) {
  return (
    <View style={styles.amount}>
      <VXText type={fontType.BC_14}>{value}</VXText>
      {below}
    </View>
  );
}

/**
 * The colour follows `haswon`, not the sign of `value`, so the caller can pass a finished text in
 * money or credits.
 */
function Total({ game, value }: { game: GameRecord; value: string }) {
  return (
    <VXText
      color={game.haswon ? WON_COLOR : COLORS.white}
      type={fontType.BC_18}
      weight={FONTS.semiBold}
    >
      {value}
    </VXText>
  );
}

/** Adds the logo of the discount credits to an amount that is not in rupees. */
function Credits({ children }: { children: ReactNode }) {
  return (
    <View style={styles.credits}>
      {children}
      <DCSLogo logoStyle={styles.coin} />
    </View>
  );
}

function TransactionViewWithDC({ game }: { game: GameRecord }) {
  // Missing amounts count as 0, so the comparisons and the subtraction below don't meet
  // `undefined`. `netwinnings` has no default here because `!game.netwinnings` treats a missing
  // value and 0 alike.
  const { totalwinnings = 0, totalbuyin = 0, dcsUsed = 0, dcsWon = 0 } = game;
  const hasDiscount = dcsUsed > 0;
  // The discounted label is for games other than rummy. In rummy the row keeps `buyinKey`, but the
  // credits used are still listed under the fee.
  const isDiscounted = hasDiscount && !isRummy();
  // The free build's games pay credits instead of money.
  const paysCredits = dcsWon > 0 && totalwinnings === 0;
  // The total is in credits only if no net money changed hands. With 10 credits won, 5 used and no
  // `netwinnings`, it is 10 - 5 = 5 credits. With a `netwinnings` of 35 it is money, whatever
  // happened to the credits.
  const changesOnlyCredits = (paysCredits || isLossOfCredits(game)) && !game.netwinnings;
  return (
    <Panel>
      <Row label={game.gameWinningsKey}>
        {paysCredits ? (
          <Credits>
            <Amount value={getSignedCommaSeparatedNumber(dcsWon, false)} />
          </Credits>
        ) : (
          <Amount value={getSignedCommaSeparatedNumber(totalwinnings)} />
        )}
      </Row>
      <Row label={isDiscounted ? game.discountedBuyinKey : game.buyinKey}>
        <Amount
          below={
            hasDiscount && (
              <View style={styles.applied}>
                <VXText color={COLORS.white14} type={fontType.BC_11}>
                  {formatIndianNumber(dcsUsed)}
                </VXText>
                <DCSLogo logoStyle={styles.coin} />
                <VXText color={COLORS.white14} type={fontType.BC_11}>
                  {text('applied')}
                </VXText>
              </View>
            )
          }
          value={getSignedCommaSeparatedNumber(-totalbuyin, !hasDiscount || isDiscounted)}
        />
      </Row>
      <Row isStrong label={text('total')}>
        {changesOnlyCredits ? (
          <Credits>
            <Total game={game} value={getSignedCommaSeparatedNumber(dcsWon - dcsUsed, false)} />
          </Credits>
        ) : (
          <Total game={game} value={formatNetAmount(game.netwinnings)} />
        )}
      </Row>
    </Panel>
  );
}

/**
 * A missing part counts as 0, so both names are shown even if the game used neither.
 */
function BonusAndExtraCash({ bonus = 0, ec = 0 }: { bonus?: number; ec?: number }) {
  const texts = [`Bonus: ${getCommaSeparatedNumber(bonus)}`, `EC: ${getCommaSeparatedNumber(ec)}`];
  return (
    <VXText color={COLORS.white14} type={fontType.BC_11}>
      {texts.join(' • ')}
    </VXText>
  );
}

/**
 * `totalbuyin` is a positive number and is negated for display, so a fee of 10 appears as a
 * deduction. The net amount is taken from the record, not calculated from the two rows above it.
 */
function OldTransactionView({ game }: { game: GameRecord }) {
  const { totalwinnings = 0, totalbuyin = 0, netwinnings = 0 } = game;
  return (
    <Panel>
      <Row label={text('amountIn')}>
        <Amount
          below={<BonusAndExtraCash bonus={game.bonusused} ec={game.ecused} />}
          value={getSignedCommaSeparatedNumber(-totalbuyin)}
        />
      </Row>
      <Row label={text('amountOut')}>
        <Amount
          below={<BonusAndExtraCash bonus={game.bonuswon} ec={game.ecwon} />}
          value={getSignedCommaSeparatedNumber(totalwinnings)}
        />
      </Row>
      <Row isStrong label={text('netAmount')}>
        <Total game={game} value={getSignedCommaSeparatedNumber(netwinnings)} />
      </Row>
    </Panel>
  );
}

const styles = StyleSheet.create({
  amount: { alignItems: 'flex-end', gap: normalize(2) },
  credits: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  applied: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  coin: { width: normalize(12), height: normalize(12) },
});
