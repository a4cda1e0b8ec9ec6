/*
 * Checks that a build name selects the expected settings and socket path, and that a missing name
 * and the text `null` both fall back to the paid production build.
 */
import { chooseEnvironment } from './environment';

test.each([
  [undefined, 'PROD', false, '/v2/lobby'],
  ['null', 'PROD', false, '/v2/lobby'],
  ['JENKINS_PROD', 'PROD_LIVE', false, '/v2/lobby'],
  ['FREE_STAGE', 'FREE_DEV', true, '/lobby'],
])('the build "%s" belongs to the environment %s', (name, SENTRY_ENV, IS_FREE_APP, lobby) => {
  const { WS_URL, ...row } = chooseEnvironment(name);
  expect(row).toMatchObject({ SENTRY_ENV, IS_FREE_APP, BUNDLE_VERSION: IS_FREE_APP ? '44' : '62' });
  expect(new URL(WS_URL)).toMatchObject({ protocol: 'wss:', pathname: lobby });
});
