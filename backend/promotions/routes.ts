/*
 * Serves the promotional banners and the experiment groups to the app. Both come from state in
 * this module that two controls overwrite while the server runs, so a change holds for all users
 * from the next request on. Only the banners can be fetched without signing in.
 */
import type { Hono } from 'hono';
import { onControl } from '../control';
import { accepted } from '../envelope';
import { isFreeBuild } from '../missions/routes';
import { signedIn } from '../sessions';
import { usualBanners } from './banners';

/** The group that all users belong to, by the name of the experiment. */
const groups = new Map([
  ['add_cash_packs', 'default'],
  ['newKycFlow', 'exp_cohort'],
]);
/** Replaces the usual banners if set. */
let banners: unknown;

onControl(
  'experiment',
  '{name, group}: puts all users into this group of an experiment. The app fetches it at its next start.',
  ({ name, group }) => {
    groups.set(String(name), String(group));
  },
);
onControl(
  'banners',
  '{list}: replaces the promotional banners of the app. Without a list the usual ones return.',
  ({ list }) => {
    banners = list;
  },
);

export function promotionRoutes(app: Hono): void {
  app.get('/api/banners', (context) => {
    // The free build shows advertising for the paid app instead.
    const usual = isFreeBuild(context) ? [] : usualBanners;
    // An empty list from the control still replaces the usual banners, also in the free build;
    // only a missing or null one falls through.
    return context.json({ ...accepted(), promoMessages: { english: banners ?? usual } });
  });
  app.get('/api/addCash/getBannerV2', signedIn, (context) =>
    context.json(accepted({ screenName: 'AddCash', bannerUrls: [] })),
  );
  app.get('/api/experiment/result', signedIn, (context) => {
    const names = (context.req.query('experimentNames') ?? '').split(',');
    const results = names.flatMap((name) => {
      const targetGroupName = groups.get(name);
      const result = { experimentName: name, targetGroupName, isUserPresent: true };
      // Names without a group are left out of the answer.
      return targetGroupName ? [[name, result]] : [];
    });
    return context.json(accepted(Object.fromEntries(results)));
  });
}
