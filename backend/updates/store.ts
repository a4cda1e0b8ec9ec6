import type { Hono } from 'hono';
import { adjust, onControl } from '../control';
import { NEXT_VERSION } from './packages';

/** Settings of the simulated app store, which updates the free build. */
const settings = {
  version: NEXT_VERSION,
  isFlexibleUpdateAllowed: true,
  isImmediateUpdateAllowed: true,
  /** Duration of a download in milliseconds. */
  duration: 3000,
  fails: false,
};

onControl(
  'store',
  `{version, isFlexibleUpdateAllowed, isImmediateUpdateAllowed, duration, fails}: settings of the
simulated app store for the free build. Returns all of them.
version: the newest version in the store.
duration: time of a download in milliseconds.
fails: whether updates fail.`,
  (changes) => adjust(settings, changes),
);

export function storeRoutes(app: Hono): void {
  app.get('/store/newest', (context) => context.json(settings));
}
