import type { Context, Hono } from 'hono';
import { accepted, refuse } from './envelope';
import { signedIn } from './sessions';

interface Region {
  state: string;
  /** South, north, west and east border in degrees; good enough to stand in one. */
  borders: [south: number, north: number, west: number, east: number];
  blockType?: 'full' | 'partial';
}

const FLOWS = ['login', 'deposit', 'join', 'onstart', 'casual', 'start', 'withdraw'];
/** Where paid games are barred, but the money in the wallet stays within reach. */
const FLOWS_WITHOUT_GAMES = ['login', 'deposit', 'withdraw'];

const regions: Region[] = [
  { state: 'Sikkim', borders: [27, 28.2, 88, 88.95], blockType: 'partial' },
  { state: 'Assam', borders: [24, 28, 89.6, 96.1], blockType: 'full' },
  { state: 'Karnataka', borders: [11.5, 18.4, 74, 78.6] },
  { state: 'Maharashtra', borders: [15.6, 22.1, 72.5, 81] },
];
const INDIA: Region = { state: 'Delhi', borders: [6.5, 37.1, 68, 97.5] };

function isInside([south, north, west, east]: Region['borders'], lat: number, lng: number) {
  return lat >= south && lat <= north && lng >= west && lng <= east;
}

function describe({ state, blockType }: Region) {
  const flows = { full: [], partial: FLOWS_WITHOUT_GAMES, none: FLOWS }[blockType ?? 'none'];
  const place = { state, blockType: blockType ?? 'none', allowedFlows: flows };
  return { ...place, isStrict: false, address: place };
}

export function locationRoutes(app: Hono): void {
  app.post('/api/user/locationV2', signedIn, async (context) => {
    const { lat, lng } = await context.req.json().catch(() => ({}));
    if (!Number.isFinite(lat) || !Number.isFinite(lng)) {
      return badPlace(context);
    }
    const region = [...regions, INDIA].find(({ borders }) => isInside(borders, lat, lng));
    return context.json(
      accepted(
        region
          ? { ...describe(region), country: 'India' }
          : { ...describe({ ...INDIA, state: 'Abroad', blockType: 'full' }), country: 'Abroad' },
      ),
    );
  });
  app.get('/api/user/setUserLocation', signedIn, (context) => {
    const state = context.req.query('state');
    const known = regions.find((region) => region.state === state);
    return state
      ? context.json(accepted(describe(known ?? { ...INDIA, state })))
      : badPlace(context);
  });
}

function badPlace(context: Context) {
  return refuse(context, { code: 400, message: 'We could not read your location' });
}
