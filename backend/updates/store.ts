import type { Hono } from 'hono';
import { adjust, onControl } from '../control';
import { NEXT_VERSION } from './packages';

/** What the phone's app store says of the free build, and how its updates go. */
const settings = {
  version: NEXT_VERSION,
  isFlexibleUpdateAllowed: true,
  isImmediateUpdateAllowed: true,
  /** Milliseconds that a download takes. */
  duration: 3000,
  fails: false,
};

onControl(
  'store',
  `{version, isFlexibleUpdateAllowed, isImmediateUpdateAllowed, duration, fails}: the app store's newest
version of the free build, and how its update goes. Answers what holds now.`,
  (changes) => adjust(settings, changes),
);

export function storeRoutes(app: Hono): void {
  app.get('/store/newest', (context) => context.json(settings));
}
