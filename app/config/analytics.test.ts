/*
 * Replaces the tracking module with a mock and compares the properties of two events, between
 * which the latencies change.
 */
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { mixpanelEvent, setEventContext } from './analytics';

jest.mock('@platform/services/analytics/tracking');

test('events contain the latencies at the time when they are sent', () => {
  const context = { codePushVersion: 'v3', lobbyP99: 0, gameTableP99: 80 };
  setEventContext(() => context);
  mixpanelEvent('MPF_GAME_END', { game: 'Rara' });
  // Changes the object that the registered function returns, so the second event sees the new
  // values without another `setEventContext`.
  Object.assign(context, { lobbyP99: 40, gameTableP99: undefined });
  mixpanelEvent('MPF_GAME_END');
  const [first, second] = jest.mocked(trackAnalyticsEvent).mock.calls.map(([, , props]) => props);
  // `toEqual` would reject `lobbyP99: 0`, so this also proves that a latency of 0 is left out.
  expect(first).toEqual({
    game: 'Rara',
    sportType: 'Casual',
    appVersion: expect.anything(),
    codePushVersion: 'v3',
    gameTableP99: 80,
  });
  expect(second).toMatchObject({ game: 'Classic Rara', lobbyP99: 40 });
  expect(second).not.toHaveProperty('gameTableP99');
});
