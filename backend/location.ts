import type { Context, Hono } from 'hono';
import { accountOf } from './accounts';
import { isNone, onControl } from './control';
import { accepted, refuse } from './envelope';
import { onSessionClosed, type Session, signedIn } from './sessions';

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
const ABROAD: Region = { state: 'Abroad', borders: [-90, 90, -180, 180], blockType: 'full' };

function isInside([south, north, west, east]: Region['borders'], lat: number, lng: number) {
  return lat >= south && lat <= north && lng >= west && lng <= east;
}

function describe({ state, blockType }: Region) {
  const flows = { full: [], partial: FLOWS_WITHOUT_GAMES, none: FLOWS }[blockType ?? 'none'];
  const place = { state, blockType: blockType ?? 'none', allowedFlows: flows };
  return { ...place, isStrict: false, address: place };
}

/** Where each phone has last said that it is, by its session: one account may have several. */
const places = new Map<string, Region>();
onSessionClosed((sid) => places.delete(sid));
/** Where `place` has put a player, whatever his phone says. */
const moved = new Map<number, Region>();

onControl(
  'location',
  `{mobile, state}: moves a player across the country, whatever his phone says: "Karnataka", "Assam"
(barred), "Sikkim" (no paid games), "Abroad"; without a state he is where his phone is.`,
  ({ mobile, state }) => {
    const { userId } = accountOf(mobile);
    const region = [...regions, INDIA, ABROAD].find((each) => each.state === state);
    if (region) {
      moved.set(userId, region);
    } else if (isNone(state)) {
      moved.delete(userId);
    } else {
      throw new Error(`No such state: ${state}`);
    }
  },
);

/** Whether the law lets a player into a paid game where this phone is. Who hasn't said it stays out. */
export function mayPlayForMoney({ account, sid }: Session): boolean {
  const region = moved.get(account.userId) ?? places.get(sid);
  return region !== undefined && region.blockType === undefined;
}

export function locationRoutes(app: Hono): void {
  app.post('/api/user/locationV2', signedIn, async (context) => {
    const { lat, lng } = await context.req.json().catch(() => ({}));
    if (!Number.isFinite(lat) || !Number.isFinite(lng)) {
      return badPlace(context);
    }
    const { userId } = context.get('account');
    const told = [...regions, INDIA].find(({ borders }) => isInside(borders, lat, lng)) ?? ABROAD;
    const region = moved.get(userId) ?? told;
    places.set(context.get('sid'), region);
    const country = region === ABROAD ? 'Abroad' : 'India';
    return context.json(accepted({ ...describe(region), country }));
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
