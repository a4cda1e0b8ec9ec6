import { addPastGame } from '../lobby/history';
import { leagueTemplateOf } from './games';
import { onLeagueState } from './lifecycle';
import { rankingOf } from './ranking';

/** When a league has paid its prizes, adds each entry to its player's history as one game. */
onLeagueState((league) => {
  if (!league.isSettled) {
    return;
  }
  const ranking = rankingOf(league);
  for (const { joinedId, account, number, feeKey, games } of league.entries) {
    const { userId } = account;
    const {
      rank = 0,
      score = 0,
      prize = 0,
    } = ranking.find((row) => row.joinedId === joinedId) ?? {};
    const [first] = games;
    addPastGame({
      battleId: joinedId,
      userId,
      template: leagueTemplateOf(league),
      seats: [],
      standings: [{ userId, outcome: prize > 0 ? 'won' : 'lost', rank, score, prize }],
      startedAt: first ? first.endedAt : league.schedule.starts + number,
      endedAt: league.schedule.paid,
      feeKey,
      prizeKey: `league:${joinedId}`,
      isLeague: true,
    });
  }
});
