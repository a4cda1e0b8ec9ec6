/*
 * Runs `chooseMainSlot` on variations of one signed-in state and compares the chosen slot. Rows
 * that change two fields fix the order of the checks: a running session call hides an earlier
 * failure, and the sign-in precedes an update.
 */
import { chooseMainSlot, type StartState } from './mainSlot';

const signedIn: StartState = {
  sessionLoading: false,
  sessionStatus: 1,
  isConnected: 0,
  permissionAnswered: true,
  isUserLoggedIn: true,
  mandatoryUpdate: false,
  isTestBuild: false,
};

// For example, `{ sessionLoading: true, sessionStatus: 4 }` gives 'loading', because the function
// returns before it looks at the status.
test.each<[string, Partial<StartState>, string]>([
  ['signed in', {}, 'home'],
  [
    'a session call runs, whatever came before',
    { sessionLoading: true, sessionStatus: 4 },
    'loading',
  ],
  ['servers out of reach', { sessionStatus: 4 }, 'unreachable'],
  ['offline', { sessionStatus: 4, isConnected: -1 }, 'empty'],
  ['back online, the next try not started yet', { sessionStatus: 4, isConnected: 1 }, 'empty'],
  ['notifications not answered', { permissionAnswered: false }, 'empty'],
  ['signed out', { sessionStatus: 2, isUserLoggedIn: false }, 'login'],
  ['signed out with an update due', { isUserLoggedIn: false, mandatoryUpdate: true }, 'login'],
  ['update due', { mandatoryUpdate: true }, 'update'],
  ['test build', { isUserLoggedIn: false, isTestBuild: true }, 'home'],
])('%s', (_, change, expected) => {
  expect(chooseMainSlot({ ...signedIn, ...change })).toBe(expected);
});
