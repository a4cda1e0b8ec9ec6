/*
 * Checks `evaluateStoredLocation` with a table in which each row changes some fields of one usable
 * record and names the two expected flags.
 */
import { evaluateStoredLocation } from './storedLocation';

const HOUR = 3_600_000;
/**
 * A fixed time, passed in as `now`, keeps the ages independent of the real clock.
 */
const now = 100 * HOUR;
const record = {
  isLocationRestricted: false,
  blockType: 'none',
  allowedFlows: [] as string[],
  locationFetchedTime: now - HOUR,
  state: 'Karnataka',
};

test.each([
  ['a recent location where the flow is allowed', {}, false, false],
  ['a result that has just expired', { locationFetchedTime: now - 10 * HOUR }, true, false],
  [
    'a result from the future, after the clock was set back',
    { locationFetchedTime: now + 1 },
    true,
    false,
  ],
  ['a result without a state', { state: '' }, true, false],
  ['an unknown blockType', { blockType: 'unheard of' }, true, false],
  [
    'a location where only other flows are allowed',
    { blockType: 'partial', allowedFlows: ['deposit'] },
    false,
    true,
  ],
  [
    'a partly restricted location where this flow is allowed',
    { blockType: 'partial', allowedFlows: ['casual'] },
    false,
    false,
  ],
  ['a fully restricted location', { blockType: 'full' }, false, true],
])(
  'for %s (%j), a new check is needed: %s, and the flow is restricted: %s',
  (_, change, askLocationPermission, restrictedLocation) => {
    // The limit is ten hours and the age must be below it: the unchanged record is one hour old
    // and fresh, while an age of exactly ten hours has expired.
    const known = evaluateStoredLocation({ ...record, ...change }, 'casual', 10 * HOUR, now);
    expect(known).toMatchObject({ askLocationPermission, restrictedLocation });
  },
);
