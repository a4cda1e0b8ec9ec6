/*
 * Turns the server's statistics into the cards and totals that the profile screen shows. Rewards,
 * games and totals each have their own parser, and each accepts a missing part of the reply.
 * Amounts on the cards become text with the rupee sign here, while the total stays a number. Cards
 * that lead somewhere carry their own `onPress`, so the view needs no knowledge of routes.
 */
import { languagesJson } from '@platform/config/languages';
import { rupeeSymbol } from '@platform/core/constants';
import { navigate, openRoute } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { isFreeApp } from '@platform/core/utils/build';
import { getFormattedAmount, getValidNumber, roundTo2 } from '@platform/core/utils/format';
import { GAMES } from './constants';
import type { StatIcon } from './StatisticIcon';

/** The player's statistics as the server sends them. Any part may be missing. */
export interface GameSummary {
  userSummary?: {
    Cashback?: { count?: number; earning?: number };
    Referrals?: { count?: number; earning?: number };
    Mission?: { claimed?: number; earnings?: number; unclaimed?: number };
  };
  /** Statistics of each game, by its name. */
  gameSummary?: Record<string, GameStatistics>;
  totalSummary?: GameStatistics;
}

interface GameStatistics {
  battle?: number;
  winning?: number;
}

export interface Statistic {
  title: string;
  value?: number | string;
  /**
   * Icon next to the value. The number of battles has none.
   */
  type?: StatIcon;
}

export interface Performance {
  /** Title of the card. */
  type: string;
  stats: Statistic[];
  cta?: string;
  info?: string;
  /**
   * Rewards still waiting to be claimed. Only the Mission card sets it.
   */
  unclaimed?: number;
  onPress?: () => void;
}

/**
 * A missing amount is shown as zero, '₹0.00', so callers can pass optional fields without a check.
 */
const money = (amount?: number) => rupeeSymbol + getFormattedAmount(amount);

/**
 * Counts keys, not values: undefined and {} are not filled, but { count: 0 } is and gives a card
 * that shows 0.
 */
const isFilled = (record?: object) => Object.keys(record ?? {}).length > 0;

/**
 * Returns cards for what the player has earned outside the games: cashback, referrals and missions.
 * In the free build, the cards don't show amounts of money.
 */
export function parseUserPerformanceData({
  Cashback,
  Referrals,
  Mission,
}: GameSummary['userSummary'] = {}): Performance[] {
  // The cards appear in the order in which they are pushed below.
  const items: Performance[] = [];
  if (isFilled(Cashback)) {
    items.push({
      type: 'Rewards & Benefits Earned',
      info: languagesJson.getValue('profileNew', 'rewards'),
      stats: [
        { title: 'Promocodes Used', value: Cashback?.count ?? 0, type: 'COUPON' },
        { title: 'Cashback Won', value: money(Cashback?.earning), type: 'CASHBACK' },
      ],
    });
  }
  if (isFilled(Referrals)) {
    items.push({
      type: 'Referrals',
      cta: 'Refer Now',
      onPress: () => navigate(PlatformRoutes.INVITATION),
      stats: [
        { title: 'Referrals', value: Referrals?.count ?? 0, type: 'REFERRAL' },
        { title: 'Earnings', value: money(Referrals?.earning), type: 'WINNING' },
      ],
    });
  }
  if (isFilled(Mission)) {
    items.push({
      type: 'Mission',
      cta: 'Check Missions',
      unclaimed: Mission?.unclaimed ?? 0,
      onPress: () => openRoute(PlatformRoutes.MISSIONS, { page: 'MyProfile' }),
      stats: [
        { title: 'Claimed Rewards', value: Mission?.claimed ?? 0, type: 'REWARD' },
        { title: 'Earnings', value: money(Mission?.earnings), type: 'WINNING' },
      ],
    });
  }
  // Keeps only the first statistic of each card, which works because the count comes before the
  // money in all three. For Mission, [4, '₹55.00'] becomes [4]. A new card must keep this order,
  // or the free build would show the amount.
  return isFreeApp() ? items.map((item) => ({ ...item, stats: item.stats.slice(0, 1) })) : items;
}

/** Returns a card for each game, or null if the player has no games. */
export function parseGamePerformanceData(
  games: GameSummary['gameSummary'] = {},
): Pick<Performance, 'type' | 'stats'>[] | null {
  // The cards follow the order of the keys in the reply, and the key itself becomes the card's
  // type. Only 'Rummy' counts 'Cash Games'; other names, even unknown ones, count 'Battles'.
  // Unlike the winnings, a missing `battle` gets no default and stays undefined.
  const items = Object.entries(games).map(([type, { battle, winning }]) => ({
    type,
    stats: [
      { title: type === GAMES.RUMMY ? 'Cash Games' : 'Battles', value: battle },
      { title: 'Winnings', value: money(winning), type: 'WINNING' as const },
    ],
  }));
  return items.length > 0 ? items : null;
}

/**
 * Rounds the winnings to two decimals, so 1234.567 becomes 1234.57. The number of games is passed
 * on as it came and may be undefined.
 */
export function parseTotalSummaryData({ battle, winning }: GameStatistics = {}) {
  return { gamesplayed: battle, winning: roundTo2(getValidNumber(winning)) };
}
/**
 * Derived from the parser, so a change to its result also changes the `total` prop of `UserInfo`.
 */
export type TotalSummary = ReturnType<typeof parseTotalSummaryData>;
