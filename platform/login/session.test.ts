import { identifyUser } from '@platform/services/analytics/tracking';
import { startSessionSucceed } from './session';

jest.mock('@platform/services/analytics/tracking');

test.each([
  [1001, [['1001']]],
  [undefined, []],
])('a session of user %s is known to analytics as %j', (loggedInUserId, calls) => {
  startSessionSucceed({ data: { loggedInUserId } });
  expect(jest.mocked(identifyUser).mock.calls).toEqual(calls);
  jest.mocked(identifyUser).mockClear();
});
