import type { Hono } from 'hono';
import { onControl } from '../control';
import { accepted } from '../envelope';
import { isFreeBuild } from '../missions/routes';
import { signedIn } from '../sessions';
import { usualBanners } from './banners';

/** The group of every user in an experiment, by its name. */
const groups = new Map([
  ['add_cash_packs', 'default'],
  ['newKycFlow', 'exp_cohort'],
]);
/** In place of the usual ones. */
let banners: unknown;

onControl(
  'experiment',
  '{name, group}: puts all users into another group; the app asks at its next start.',
  ({ name, group }) => {
    groups.set(String(name), String(group));
  },
);
onControl(
  'banners',
  '{list}: other offers, as the app’s banner areas show them; without a list the usual ones.',
  ({ list }) => {
    banners = list;
  },
);

export function promotionRoutes(app: Hono): void {
  app.get('/api/banners', (context) => {
    // The free build speaks of the paid app in their place.
    const usual = isFreeBuild(context) ? [] : usualBanners;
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
      return targetGroupName ? [[name, result]] : [];
    });
    return context.json(accepted(Object.fromEntries(results)));
  });
}
