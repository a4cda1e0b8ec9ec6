import { now } from '../clock';
import { addPastGame } from '../lobby/history';
import { leagueTemplateOf, onEntryChange } from './games';
import type { Entry, League } from './league';
import { onLeagueState } from './lifecycle';
import { rankingOf } from './ranking';

/** Adds an entry to its player's history as one game, or updates it there. */
function saveEntry(league: League, { joinedId, account, number, feeKey, games }: Entry): void {
  const { userId } = account;
  const {
    rank = 0,
    score = 0,
    prize = 0,
  } = rankingOf(league).find((row) => row.joinedId === joinedId) ?? {};
  const decided = league.isSettled && prize > 0 ? 'won' : 'lost';
  const outcome = league.isCancelled ? 'cancelled' : decided;
  // Infinity while no game is over. The first one can last longer than the second if the player left it.
  const firstEnd = Math.min(...games.map(({ endedAt }) => endedAt));
  addPastGame({
    battleId: joinedId,
    userId,
    template: leagueTemplateOf(league),
    seats: [],
    standings: [{ userId, outcome, rank, score, prize }],
    startedAt: Number.isFinite(firstEnd) ? firstEnd : league.schedule.starts + number,
    endedAt: league.isSettled ? league.schedule.paid : now(),
    feeKey,
    prizeKey: `league:${joinedId}`,
    isLeague: true,
  });
}

// The player finds the entry in the list after the first game, not only after the prizes.
onEntryChange((league, entry, isCounted) => {
  if (isCounted) {
    saveEntry(league, entry);
  }
});

onLeagueState((league) => {
  if (league.isSettled || league.isCancelled) {
    for (const entry of league.entries) {
      saveEntry(league, entry);
    }
  }
});
