import { textsOf } from '@platform/config/languages';
import { stringFormatting } from '@platform/core/utils/text';
import type { RewardRule } from './config';

const DAY_MS = 86_400_000;

type Amount = number | undefined;

interface Rewards {
  bonus: Amount;
  instantCash: Amount;
  credits: Amount;
  deposit: Amount;
}

const referrerRewards = (rule: RewardRule): Rewards => ({
  bonus: rule.referrerBonus,
  instantCash: rule.referrerIC,
  credits: rule.referrerDCS,
  deposit: rule.referrerDeposit,
});

const refereeRewards = (rule: RewardRule): Rewards => ({
  bonus: rule.refereeBonus,
  instantCash: rule.refereeIC,
  credits: rule.refereeDCS,
  deposit: rule.refereeDeposit,
});

/** Returns the reward that a table cell shows, with its label. Discount credits have no label. */
function shownReward({ bonus = 0, instantCash = 0, credits }: Rewards): [Amount, string] {
  if (bonus > 0) {
    return [bonus, 'Bonus'];
  }
  return instantCash > 0 ? [instantCash, 'Instant Cash'] : [credits, ''];
}

/** Returns the cells of a table row: the target, the player's reward, and the friend's reward. */
export function formatReferralRuleData(rule: RewardRule) {
  const [value2, desc2] = shownReward(referrerRewards(rule));
  const [value3, desc3] = shownReward(refereeRewards(rule));
  return { value1: rule.target, desc1: rule.name, value2, desc2, value3, desc3 };
}

/** Adds up the rewards of all kinds, although each table cell shows only one kind. */
export function getCumulativeReferralData(rules: readonly RewardRule[] = []) {
  const total = (side: (rule: RewardRule) => Rewards) =>
    rules
      .flatMap((rule) => Object.values(side(rule)))
      .reduce((sum: number, amount: Amount) => sum + (amount ?? 0), 0);
  return { refereeAmt: total(refereeRewards), referrerAmt: total(referrerRewards) };
}

const text = textsOf('newReferral');

/** `pendingReward` is what the friends' games can still bring or, without active referrals, the player's own. */
export function getTopCardMessages(pendingReward: Amount, activeReferrals = 0) {
  const reward = [numberWithCommas(pendingReward ?? 0)];
  return activeReferrals > 0
    ? {
        title: stringFormatting(text('howToEarnCardLabel1DCS'), reward),
        subtitle: stringFormatting(text('howToEarnCardLabel2'), [activeReferrals]),
      }
    : {
        title: stringFormatting(text('howToEarnCardDefaultLabel1DCS'), reward),
        subtitle: text('howToEarnCardDefaultLabel2DCS'),
      };
}

/** Groups all digits by threes: 500,000. `formatIndianNumber` returns 5,00,000 instead. */
export function numberWithCommas(value: number | string): string;
export function numberWithCommas(value: number | string | undefined): string | undefined;
export function numberWithCommas(value: number | string | undefined) {
  return value === undefined ? undefined : String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');
}

export function leftDays(time: number): string {
  return `${Math.round((time - Date.now()) / DAY_MS)} days`;
}
