import { textsOf } from '@platform/config/languages';
import { stringFormatting } from '@platform/core/utils/text';
import type { RewardRule } from './config';

const DAY = 86_400_000;

type Amount = number | undefined;

interface Side {
  bonus: Amount;
  instantCash: Amount;
  credits: Amount;
  deposit: Amount;
}

const ofReferrer = (rule: RewardRule): Side => ({
  bonus: rule.referrerBonus,
  instantCash: rule.referrerIC,
  credits: rule.referrerDCS,
  deposit: rule.referrerDeposit,
});

const ofReferee = (rule: RewardRule): Side => ({
  bonus: rule.refereeBonus,
  instantCash: rule.refereeIC,
  credits: rule.refereeDCS,
  deposit: rule.refereeDeposit,
});

/** The one reward that a line of the table names, in a cell; credits go without a word. */
function shownReward({ bonus = 0, instantCash = 0, credits }: Side): [Amount, string] {
  if (bonus > 0) {
    return [bonus, 'Bonus'];
  }
  return instantCash > 0 ? [instantCash, 'Instant Cash'] : [credits, ''];
}

/** A line of the reward table: what the friend does, what the player gets, what the friend gets. */
export function formatReferralRuleData(rule: RewardRule) {
  const [value2, desc2] = shownReward(ofReferrer(rule));
  const [value3, desc3] = shownReward(ofReferee(rule));
  return { value1: rule.target, desc1: rule.name, value2, desc2, value3, desc3 };
}

/** All that the rules promise, whichever kind a line shows. */
export function getCumulativeReferralData(rules: readonly RewardRule[] = []) {
  const total = (side: (rule: RewardRule) => Side) =>
    rules
      .flatMap((rule) => Object.values(side(rule)))
      .reduce((sum: number, amount: Amount) => sum + (amount ?? 0), 0);
  return { refereeAmt: total(ofReferee), referrerAmt: total(ofReferrer) };
}

const text = textsOf('newReferral');

export function getTopCardMessages(pendingReward: Amount, activeReferrals = 0) {
  return activeReferrals > 0
    ? {
        title: stringFormatting(text('howToEarnCardLabel1DCS'), [
          numberWithCommas(pendingReward ?? 0),
        ]),
        subtitle: stringFormatting(text('howToEarnCardLabel2'), [activeReferrals]),
      }
    : {
        title: text('howToEarnCardDefaultLabel1DCS'),
        subtitle: text('howToEarnCardDefaultLabel2DCS'),
      };
}

/** Groups of three in every run of digits: 500,000. Amounts in rupees are grouped otherwise. */
export function numberWithCommas(value: number | string): string;
export function numberWithCommas(value: number | string | undefined): string | undefined;
export function numberWithCommas(value: number | string | undefined) {
  return value === undefined ? undefined : String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ',');
}

export function leftDays(time: number): string {
  // Adding zero turns the -0 of a time just past into 0.
  return `${Math.round((time - Date.now()) / DAY) + 0} days`;
}
