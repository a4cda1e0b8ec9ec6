/*
 * Checks which rule of `chooseMainContent` wins when several could apply. Each row changes one or
 * two fields of a signed-in state that leads to the home screen, so a different result comes from
 * those fields alone.
 */
import { chooseMainContent, type StartState } from './mainContent';

/**
 * Here 0 means connected: with `sessionStatus: 4` as the only change, the result is 'unreachable',
 * while -1 and 1 give 'empty'.
 */
const signedIn: StartState = {
  sessionLoading: false,
  sessionStatus: 1,
  isConnected: 0,
  permissionAnswered: true,
  isUserLoggedIn: true,
  mandatoryUpdate: false,
  isTestBuild: false,
};

test.each<[string, Partial<StartState>, string]>([
  ['a signed-in player sees the home screen', {}, 'home'],
  [
    'a running session check shows a spinner, even after a failure',
    { sessionLoading: true, sessionStatus: 4 },
    'loading',
  ],
  ['an unreachable server shows an error', { sessionStatus: 4 }, 'unreachable'],
  ['offline, the screen stays empty', { sessionStatus: 4, isConnected: -1 }, 'empty'],
  [
    'back online, the screen stays empty until the retry starts',
    { sessionStatus: 4, isConnected: 1 },
    'empty',
  ],
  [
    'the screen stays empty until the player has decided about notifications',
    { permissionAnswered: false },
    'empty',
  ],
  ['a signed-out player sees the sign-in', { sessionStatus: 2, isUserLoggedIn: false }, 'login'],
  [
    'the sign-in comes before a mandatory update',
    { isUserLoggedIn: false, mandatoryUpdate: true },
    'login',
  ],
  ['a mandatory update replaces the home screen', { mandatoryUpdate: true }, 'update'],
  ['a test build needs no sign-in', { isUserLoggedIn: false, isTestBuild: true }, 'home'],
])('%s', (_, change, expected) => {
  // `change` is spread last, so its fields replace those of `signedIn`.
  expect(chooseMainContent({ ...signedIn, ...change })).toBe(expected);
});
