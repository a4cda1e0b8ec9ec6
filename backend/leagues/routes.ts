/*
 * Serves the HTTP API of the leagues: details and prizes, joining, starting a game, and pages of
 * ranks and played games. Each handler finds its league or entry first, then leaves the work to
 * the other league modules and wraps the result with accepted. leagueRoutes registers everything
 * and also starts the regular creation of leagues. The one state kept here is the time at which
 * each player's ranking is frozen while the player pages through it.
 */
import { JOIN_STATUS_CODES } from '@app/protocol/lobby/vocabulary';
import type { Hono } from 'hono';
import type { Account } from '../accounts';
import { now } from '../clock';
import { accepted } from '../envelope';
import { paidGamesRefusal } from '../lobby/entryFee';
import { startSearch } from '../lobby/matchmaking';
import { type Session, sessionOf, signedIn } from '../sessions';
import { allLeagues, findLeague } from './calendar';
import './control';
import { buyEntry, priceFor } from './entries';
import { leagueTemplateOf } from './games';
import { gamesLeftFor, isInProgress, type League } from './league';
import { addWatcher, saveBuild, sendEntryUpdate } from './leagueMessages';
import { createLeaguesRegularly } from './lifecycle';
import { rankingOf } from './ranking';
import { gameHistory, gamesOfEntry, playerRank, ranksAround } from './rankRecords';
import {
  entryAndGamesDetails,
  leaderboardStatus,
  prizeInfo,
  totalPrizeOf,
  tournamentInfo,
} from './records';

/**
 * Upper limit for the size that a request for ranks may ask for.
 */
const MAX_PAGE_SIZE = 100;
/**
 * Number of top ranks that go out with every page, whichever ranks the page itself covers.
 */
const PODIUM = 3;

/**
 * Time of the ranking that a player sees page by page, by league and user id. Later pages use the time of the
 * first, so that no player appears twice or is missing when the ranks change.
 */
const pagedAt = new WeakMap<League, Map<number, number>>();

const refusal = (error: string) => ({ err: true, error });
/**
 * Used whenever findLeague returns nothing. The GET routes send it with status 404, while join
 * returns it as an ordinary response.
 */
const NOT_FOUND = refusal('This league is over');

function join(session: Session, body: Record<string, unknown>) {
  const { account } = session;
  const league = findLeague(body.tournamentId);
  if (!league) {
    return NOT_FOUND;
  }
  const { fee, discount } = priceFor(league, account.userId);
  // The order matters: buyEntry runs only if the check for paid games returned no problem, so a
  // refused player buys nothing. An entry whose discount covers the whole fee, such as 50 off 50,
  // skips that check. buyEntry also gets the fee and the credits that the app sent; missing
  // credits count as 0.
  const problem =
    (fee > discount && paidGamesRefusal(session)) ||
    buyEntry(league, account, Number(body.entryFee), Number(body.walletApplied ?? 0));
  if (problem) {
    return refusal(problem);
  }
  // Both calls come after the purchase, so that they include the new entry. The price in the
  // response is then that of the following entry.
  sendEntryUpdate(league, account.userId);
  return accepted(tournamentInfo(league, account.userId));
}

/**
 * Refusals are returned as a status code with a message, not as an error, because the route wraps
 * every result with accepted.
 */
function startGame(account: Account, id: unknown) {
  const league = findLeague(id);
  if (!league || !isInProgress(league)) {
    const message = 'This league is not being played now';
    return { statusCode: JOIN_STATUS_CODES.NO_MATCH_INFO, message };
  }
  if (gamesLeftFor(league, account.userId) === 0) {
    const message = 'You have no games left in this league';
    return { statusCode: JOIN_STATUS_CODES.NO_MATCH_INFO, message };
  }
  // Any result other than 'searching' is reported as a search or game that is already running.
  const statusCode =
    startSearch(account, leagueTemplateOf(league)) === 'searching'
      ? JOIN_STATUS_CODES.SUCCESS
      : JOIN_STATUS_CODES.ALREADY_SEARCH_OR_MATCH_RUNNING;
  return { statusCode, data: { tournamentId: String(league.id) } };
}

function ranksPage(league: League, { userId }: Account, start: number, size: number) {
  const paged = pagedAt.get(league) ?? new Map<number, number>();
  pagedAt.set(league, paged);
  // The first page takes a new time, and later pages reuse it. A later page without a stored time,
  // for example after a restart, takes the current time, which is then saved for the pages that
  // follow.
  const at = start > 1 ? (paged.get(userId) ?? now()) : now();
  paged.set(userId, at);
  const rows = rankingOf(league, at);
  // Taken from the whole ranking, so players get their own ranks even if these are outside the
  // requested page.
  const own = rows.filter((row) => row.userId === userId);
  const toRanks = (some: typeof rows) => some.map(playerRank);
  // Ranks start at 1 but the array at 0: start 21 with size 20 takes the indexes 20 to 39, which
  // are the ranks 21 to 40. All the ranks belong to the frozen time, whereas leaderboardStatus is
  // the current one.
  return {
    leaderboardStatus: leaderboardStatus(league),
    allRanks: toRanks(rows.slice(start - 1, start - 1 + size)),
    topRanks: toRanks(rows.slice(0, PODIUM)),
    userRanks: toRanks(own),
    winningRanges: [],
    lastUpdatedTs: at,
    userTotalRewards: totalPrizeOf(own),
  };
}

/** Finds an entry and its league by the entry's id. */
function findEntry(joinedId: string) {
  // Entry ids are searched across all leagues, because some requests name only the entry and not
  // its league.
  for (const league of allLeagues()) {
    const entry = league.entries.find((own) => own.joinedId === joinedId);
    if (entry) {
      return { league, entry };
    }
  }
  return undefined;
}

/**
 * Reads a whole number from a query and keeps it in the range. With the limits 1 and 100, "250"
 * gives 100 and "2.7" gives 2. A missing value, text or "0" gives 1, because NaN and 0 are falsy.
 */
const within = (value: string | undefined, low: number, high: number) =>
  Math.min(high, Math.max(low, Math.floor(Number(value)) || low));

/**
 * Call this once for the app, since it also starts the creation of leagues. The middleware has to
 * stay above the routes, because Hono runs handlers in the order of their registration.
 */
export function leagueRoutes(app: Hono): void {
  createLeaguesRegularly();
  // Saves whether the player uses the free build, because its league messages differ. API calls
  // name the build in a header, and the app sends some before it opens the lobby's socket.
  app.use('/api/*', async (context, next) => {
    const userId = sessionOf(context)?.account.userId;
    const appType = context.req.header('App-Type');
    // Requests without a session or without the header save nothing, but still go on to their
    // route.
    if (userId && appType) {
      saveBuild(userId, appType);
    }
    await next();
  });

  app.get('/api/casual/leaderboard/prizeDetails/', signedIn, (context) => {
    const league = findLeague(context.req.query('tournamentId'));
    const { userId } = context.get('account');
    if (!league) {
      return context.json(NOT_FOUND, 404);
    }
    // This GET request has a side effect: whoever opens the details of a league is registered as
    // its watcher.
    addWatcher(league, userId);
    return context.json(
      accepted({
        tournamentInfo: tournamentInfo(league, userId),
        ...(context.req.query('prizeInfo') === 'true' && {
          prizeInfo: prizeInfo(league),
          entryAndGamesDetails: entryAndGamesDetails(league, userId),
        }),
      }),
    );
  });

  app.post('/api/casual/leaderboard/join/v1', signedIn, async (context) => {
    // A body that isn't valid JSON becomes an empty object, so join handles it like a request
    // without a league id instead of the handler throwing.
    const body = await context.req.json().catch(() => ({}));
    return context.json(join(context.var, body));
  });

  app.post('/api/casual/leaderboard/startMatch', signedIn, async (context) => {
    const { tournamentId } = await context.req.json().catch(() => ({}));
    return context.json(accepted(startGame(context.get('account'), tournamentId)));
  });

  app.get('/api/leaderboard/tournament/:id', signedIn, (context) => {
    const league = findLeague(context.req.param('id'));
    if (!league) {
      return context.json(NOT_FOUND, 404);
    }
    // Both values are limited before ranksPage uses them, because a start below 1 would make the
    // index for slice negative, which counts from the end.
    const start = within(context.req.query('startRank'), 1, Number.MAX_SAFE_INTEGER);
    const size = within(context.req.query('size'), 1, MAX_PAGE_SIZE);
    return context.json(accepted(ranksPage(league, context.get('account'), start, size)));
  });

  app.get('/api/leaderboard/gameHistory/tournament/:id/', signedIn, (context) => {
    const league = findLeague(context.req.param('id'));
    const joinedId = context.req.query('userJoinedId') ?? '';
    // A missing league and a missing history both lead to the same 404.
    const history = league && gameHistory(league, joinedId);
    return history ? context.json(accepted(history)) : context.json(NOT_FOUND, 404);
  });

  app.get('/api/vdl/endGames', signedIn, (context) => {
    const found = findEntry(context.req.query('userJoinedId') ?? '');
    // An unknown entry gives an empty list here, not a 404. The route for users/info does the
    // same.
    const userGamePlayedInfo = found ? gamesOfEntry(found.league, found.entry) : [];
    return context.json(accepted({ userGamePlayedInfo }));
  });

  app.get('/api/leaderboard/users/info', signedIn, (context) => {
    const joinedId = context.req.query('userJoinedId') ?? '';
    const league = findEntry(joinedId)?.league;
    const endGameLeaderboardRanks = league ? ranksAround(league, joinedId) : [];
    return context.json(accepted({ endGameLeaderboardRanks }));
  });
}
