import { readFile } from 'node:fs/promises';
import type { Hono } from 'hono';
import type { Account } from './accounts';
import { now } from './clock';
import { accepted, refuse } from './envelope';
import './leagues/history';
import { gamesOf, type PlayedGame } from './lobby/history';
import { activeMissions, earnedByMissions, isClaimable } from './missions/missions';
import { isFreeBuild } from './missions/routes';
import { signedIn } from './sessions';
import { type Amounts, amountsOf, rupees, transactionsOf, type WalletTransaction } from './wallet';

const DAY_MS = 24 * 60 * 60_000;
const MAX_GAME_AGE_MS = 92 * DAY_MS;
/**
 * Older games were paid by the rules of the previous wallet. The app explains their amounts
 * differently.
 */
const NEW_WALLET_AGE_MS = 60 * DAY_MS;
/**
 * Filters in the app's list of games: 0 for battles, 1 for leagues. Other numbers mean all games.
 */
const IS_LEAGUE_BY_VARIANT: Readonly<Record<string, boolean>> = { 0: false, 1: true };

const PICTURES: Readonly<Record<string, string>> = {
  Classic: 'CLASSIC_8',
  Fast: 'FAST',
  Express: 'EXPRESS',
};

const cash = ({ deposit = 0, winnings = 0, bonus = 0 }: Amounts) => deposit + winnings + bonus;

/**
 * Returns the player's games, newest first. Cancelled games are left out, and each entry to a
 * league counts as one game.
 */
export function finishedGames(userId: number): PlayedGame[] {
  return gamesOf(userId)
    .filter((game) => outcomeOf(game)?.outcome !== 'cancelled')
    .filter(({ template, isLeague }) => isLeague || !template.league)
    .sort((a, b) => b.startedAt - a.startedAt);
}

const outcomeOf = ({ standings, userId }: PlayedGame) =>
  standings.find((standing) => standing.userId === userId);

export const hasWon = (game: PlayedGame) => outcomeOf(game)?.outcome === 'won';

function gameFields(game: PlayedGame) {
  const { battleId, template, startedAt, isLeague } = game;
  const [fee, prize] = [amountsOf(game.feeKey), amountsOf(game.prizeKey)];
  const mode = isLeague ? 'League' : 'Battle';
  const players = isLeague ? 'League' : `${template.players} Player`;
  const net = cash(prize) + cash(fee);
  return {
    id: battleId,
    img: `/variants/${PICTURES[template.gameName]}.webp`,
    title1: template.gameName,
    title2: players,
    table_id: battleId,
    starttime: startedAt,
    gamemode: mode,
    gametype: `${template.gameName} ${players}`,
    sport_variant_id: isLeague ? 201 : 200,
    // The part of the fee that was paid by credits is a discount.
    totalbuyin: rupees(-cash(fee)),
    totalwinnings: rupees(cash(prize)),
    netwinnings: rupees(net),
    // A league's prize can be lower than its fee, which the app must not show as "- ₹5 Won".
    haswon: isLeague ? net >= 0 && hasWon(game) : net > 0 || hasWon(game),
    newWallet: now() - startedAt < NEW_WALLET_AGE_MS,
    bonusused: rupees(-(fee.bonus ?? 0)),
    ecused: 0,
    bonuswon: rupees(prize.bonus ?? 0),
    ecwon: 0,
    dcsUsed: rupees(-(fee.credits ?? 0)),
    dcsWon: rupees(prize.credits ?? 0),
    gameWinningsKey: 'Winnings',
    buyinKey: 'Entry Fee',
    discountedBuyinKey: 'Discounted Entry Fee',
  };
}

function totalCash(list: readonly WalletTransaction[]): number {
  return rupees(list.reduce((sum, { amounts }) => sum + cash(amounts), 0));
}

/** Returns totals over all games and transactions of a player. */
function summaryOf(player: Account, isFree: boolean) {
  const { userId } = player;
  const unclaimed = activeMissions(player, isFree).filter(isClaimable).length;
  const games = finishedGames(userId);
  const winning = rupees(games.reduce((sum, game) => sum + cash(amountsOf(game.prizeKey)), 0));
  const transactions = transactionsOf(userId);
  const cashbacks = transactions.filter(({ reason }) => reason === 'cashback');
  const total = { battle: games.length, winning };
  const claims = transactions.filter(({ reason }) => reason === 'mission');
  return {
    userSummary: {
      ...(cashbacks.length > 0 && {
        Cashback: { count: cashbacks.length, earning: totalCash(cashbacks) },
      }),
      ...(claims.length > 0 && {
        Mission: { claimed: claims.length, earnings: earnedByMissions(player), unclaimed },
      }),
    },
    gameSummary: games.length > 0 ? { Casual: total } : {},
    totalSummary: total,
  };
}

export function myGamesRoutes(app: Hono): void {
  app.get('/api/my-games/sport/:sport/variant/:variant', signedIn, (context) => {
    const { sport, variant } = context.req.param();
    const size = Number(context.req.query('size'));
    if (sport !== 'CASUAL' || !(size > 0)) {
      return refuse(context, { code: 400, message: 'No such games' });
    }
    const before = Number(context.req.query('timestamp') ?? Number.POSITIVE_INFINITY);
    const isLeague = IS_LEAGUE_BY_VARIANT[variant];
    const myGamesList = finishedGames(context.get('account').userId)
      .filter((game) => isLeague === undefined || Boolean(game.isLeague) === isLeague)
      .filter(({ startedAt }) => startedAt < before && startedAt > now() - MAX_GAME_AGE_MS)
      .slice(0, size)
      .map(gameFields);
    return context.json(accepted({ myGamesList }));
  });
  // The app expects this reply without the envelope (`accepted`) that most others have.
  app.get('/api/v2/total-game-summary', signedIn, (context) =>
    context.json(summaryOf(context.get('account'), isFreeBuild(context))),
  );
  app.get('/variants/:name{[A-Z0-9_]+\\.webp}', async (context) => {
    const picture = await readFile(`app/assets/pictures/variants/${context.req.param('name')}`);
    return context.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/webp' });
  });
}
