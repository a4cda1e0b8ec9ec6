/*
 * Checks that leaving a search for battle 5002 which never joined keeps the earlier declined entry
 * for battle 5003 in place.
 */
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { declineSearch, endDeclined } from '@app/server/declinedSearch';
import { SearchSession } from './searchSession';
import { leave } from './searchSteps';

test('a press on Play that is taken back before its join leaves an earlier promise alone', async () => {
  declineSearch(5003, { isKnown: true, isRefundPromised: true });
  await leave(new SearchSession(async () => {}), { battleId: 5002 }, '');
  const battleTemplate = { templateId: '5003' };
  // The template id is the string '5003' while the entry was made with the number 5003, so
  // `endDeclined` has to match the two.
  const found = { status: MATCH_STATUS.MATCH_FOUND, battleTemplate, battleURL: 'ws://found' };
  expect(await endDeclined(found as BattleMatchStatus)).toBe(true);
});
