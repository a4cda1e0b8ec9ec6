/*
 * Checks that a league update reports moved money only if the player's number of entries has
 * grown. Each update goes through the real message handler and store, while a mock of the league
 * request writes the new details. One listener counts the money events of the whole file, so the
 * expected numbers add up from step to step.
 */
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { onDataEvent } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { getTournamentDetails } from './leagues';
import { handleLobbyMessage } from './lobbyMessages';

jest.mock('./leagues');

const LEAGUE = 9001;
let moneyEvents = 0;
onDataEvent(['money'], () => (moneyEvents += 1));

/** Reports a change of the league, whose details then contain this data about the player. */
async function updateLeague(details: { userState: number; reJoinCount: number }): Promise<void> {
  jest.mocked(getTournamentDetails).mockImplementation(async ({ tournamentId }) => {
    sendAction('UPDATE_LB_TOURNAMENT_DETAIL', { tournamentId, tournamentInfo: details });
    return true;
  });
  // The status must be neither cancelled nor settled, because those report moved money by
  // themselves.
  const leaderboardInfo = { tournamentId: LEAGUE, status: 5 };
  const type = MessageType.LEADERBOARD_TOURNAMENT_INFO_UPDATE;
  handleLobbyMessage({ type, data: { leaderboardInfo } } as Parameters<
    typeof handleLobbyMessage
  >[0]);
  // The handler doesn't wait for the league's details, so this lets that work finish before the
  // caller counts.
  await new Promise(process.nextTick);
}

test('a league entry that was bought on another phone refreshes the balance once', async () => {
  await updateLeague({ userState: 0, reJoinCount: 0 });
  expect(moneyEvents).toBe(0);
  await updateLeague({ userState: 1, reJoinCount: 0 });
  await updateLeague({ userState: 1, reJoinCount: 0 });
  expect(moneyEvents).toBe(1);
  await updateLeague({ userState: 2, reJoinCount: 1 });
  expect(moneyEvents).toBe(2);
});
