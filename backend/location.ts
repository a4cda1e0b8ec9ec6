import type { Context, Hono } from 'hono';
import { accountOf } from './accounts';
import { isNone, onControl } from './control';
import { accepted, refuse } from './envelope';
import { onSessionClosed, type Session, signedIn } from './sessions';

interface Region {
  state: string;
  /** Borders of the state in degrees, simplified to a rectangle. */
  borders: [south: number, north: number, west: number, east: number];
  blockType?: 'full' | 'partial';
}

const FLOWS = ['login', 'deposit', 'join', 'onstart', 'casual', 'start', 'withdraw'];
/**
 * Flows that are allowed where only paid games are forbidden. Players can still add and withdraw
 * money.
 */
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

function locationFields({ state, blockType }: Region) {
  const flows = { full: [], partial: FLOWS_WITHOUT_GAMES, none: FLOWS }[blockType ?? 'none'];
  const location = { state, blockType: blockType ?? 'none', allowedFlows: flows };
  return { ...location, isStrict: false, address: location };
}

/**
 * Result of each phone's last location check, by session. An account may be used on several phones.
 */
const reportedRegions = new Map<string, Region>();
onSessionClosed((sid) => reportedRegions.delete(sid));
/** Regions set by the `location` command, by user id. They override the reported ones. */
const forcedRegions = new Map<number, Region>();

onControl(
  'location',
  `{mobile, state}: sets a player's location, whatever the phone reports: "Maharashtra", "Karnataka", "Delhi",
"Assam" (fully blocked), "Sikkim" (no paid games) or "Abroad". Without a state the phone's next report counts again.`,
  ({ mobile, state }) => {
    const { userId } = accountOf(mobile);
    const region = [...regions, INDIA, ABROAD].find((each) => each.state === state);
    if (region) {
      forcedRegions.set(userId, region);
    } else if (isNone(state)) {
      forcedRegions.delete(userId);
    } else {
      throw new Error(`Unknown state: ${state}`);
    }
  },
);

/**
 * Returns whether paid games are legal where this phone is. Without a known location they are not
 * allowed.
 */
export function mayPlayForMoney({ account, sid }: Session): boolean {
  const region = forcedRegions.get(account.userId) ?? reportedRegions.get(sid);
  return region !== undefined && region.blockType === undefined;
}

export function locationRoutes(app: Hono): void {
  app.post('/api/user/locationV2', signedIn, async (context) => {
    const { lat, lng } = await context.req.json().catch(() => ({}));
    if (!Number.isFinite(lat) || !Number.isFinite(lng)) {
      return refuseLocation(context);
    }
    const { userId } = context.get('account');
    const reported =
      [...regions, INDIA].find(({ borders }) => isInside(borders, lat, lng)) ?? ABROAD;
    const region = forcedRegions.get(userId) ?? reported;
    reportedRegions.set(context.get('sid'), region);
    const country = region === ABROAD ? 'Abroad' : 'India';
    return context.json(accepted({ ...locationFields(region), country }));
  });
  app.get('/api/user/setUserLocation', signedIn, (context) => {
    const state = context.req.query('state');
    const known = regions.find((region) => region.state === state);
    return state
      ? context.json(accepted(locationFields(known ?? { ...INDIA, state })))
      : refuseLocation(context);
  });
}

function refuseLocation(context: Context) {
  return refuse(context, { code: 400, message: 'We could not read your location' });
}
