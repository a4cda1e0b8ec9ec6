import { evaluateStoredLocation } from './storedLocation';

const HOUR = 3_600_000;
const now = 100 * HOUR;
const record = {
  isLocationRestricted: false,
  blockType: 'none',
  allowedFlows: [] as string[],
  locationFetchedTime: now - HOUR,
  state: 'Karnataka',
};

test.each([
  ['a fresh allowed place', {}, false, false],
  ['one that has just expired', { locationFetchedTime: now - 10 * HOUR }, true, false],
  [
    'one of tomorrow, after the clock was turned back',
    { locationFetchedTime: now + 1 },
    true,
    false,
  ],
  ['one without a state', { state: '' }, true, false],
  ['one that the server neither allows nor bars', { blockType: 'unheard of' }, true, false],
  [
    'a place for other flows only',
    { blockType: 'partial', allowedFlows: ['deposit'] },
    false,
    true,
  ],
  ['a place for this flow', { blockType: 'partial', allowedFlows: ['casual'] }, false, false],
  ['a barred place', { blockType: 'full' }, false, true],
])('%s', (_, change, askLocationPermission, restrictedLocation) => {
  const known = evaluateStoredLocation({ ...record, ...change }, 'casual', 10 * HOUR, now);
  expect(known).toMatchObject({ askLocationPermission, restrictedLocation });
});
