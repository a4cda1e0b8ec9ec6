import { addPastGame } from '../lobby/history';
import { templateOf } from './games';
import { onState } from './life';
import { rankingOf } from './ranking';

/** Once a league has paid its prizes, each of its entries is one game in its player's history. */
onState((league) => {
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
      template: templateOf(league),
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
