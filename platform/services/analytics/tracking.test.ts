/*
 * Checks, through the mocked collector, which properties each event carries: before the start,
 * with super properties and after a reset.
 */
import { collect } from '@device/services/collector';
import { initializeMixpanel, resetUserProperties, trackAnalyticsEvent } from './tracking';

jest.mock('@device/services/collector');

/**
 * Pending promise callbacks run before `setImmediate`, so the provider's unawaited calls get time
 * to finish.
 */
const settle = () => new Promise((done) => setImmediate(done));

function tracked() {
  return jest
    .mocked(collect)
    .mock.calls.flatMap(([, call, ...args]) => (call === 'track' ? [args] : []));
}

test('super properties are sent with their event and all later ones until a reset', async () => {
  trackAnalyticsEvent('CASUAL', 'lost before the start');
  initializeMixpanel('project', 'rara_paid');
  // The event's own `eventCategory` wins over 'CASUAL', because the provider spreads the
  // properties after the category.
  trackAnalyticsEvent('CASUAL', 'join', { eventCategory: 'own' }, true, { battleId: 7 });
  await settle();
  trackAnalyticsEvent('CASUAL', 'play');
  await settle();
  resetUserProperties();
  trackAnalyticsEvent('CASUAL', 'later');
  await settle();
  expect(tracked()).toEqual([
    ['join', { appType: 'rara_paid', battleId: 7, eventCategory: 'own' }],
    ['play', { appType: 'rara_paid', battleId: 7, eventCategory: 'CASUAL' }],
    ['later', expect.not.objectContaining({ battleId: 7 })],
  ]);
});
