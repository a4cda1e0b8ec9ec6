/*
 * Checks that a session reply passes its user's ID to analytics as a string, and that a reply
 * without an ID identifies nobody.
 */
import { identifyUser } from '@platform/services/analytics/tracking';
import { startSessionSucceed } from './session';

jest.mock('@platform/services/analytics/tracking');

test.each([
  [1001, [['1001']]],
  [undefined, []],
])('a session of user %s identifies the user in analytics with %j', (loggedInUserId, calls) => {
  startSessionSucceed({ data: { loggedInUserId } });
  expect(jest.mocked(identifyUser).mock.calls).toEqual(calls);
  // The next row expects no calls, so this row's must not remain.
  jest.mocked(identifyUser).mockClear();
});
