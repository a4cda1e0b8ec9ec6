/*
 * Connects location texts, the states of India and points on the map. The lower-case names in
 * `STATES` serve as keys throughout: `ownStateOf` turns a free text into such a name, `positionOf`
 * finds its point, and `eligibleStates` selects those open to other players by configuration.
 */
import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { normalize } from '@platform/core/screen';

/**
 * The names must be in lower case, because they are compared with lower-case texts. A new state
 * also needs an entry in `statesCoordinates`.
 */
export const STATES = {
  ANDAMAN_AND_NICOBAR_ISLANDS: 'andaman and nicobar islands',
  ANDHRA_PRADESH: 'andhra pradesh',
  ARUNACHAL_PRADESH: 'arunachal pradesh',
  ASSAM: 'assam',
  BIHAR: 'bihar',
  CHANDIGARH: 'chandigarh',
  CHHATTISGARH: 'chhattisgarh',
  DADRA_AND_NAGAR_HAVELI: 'dadra and nagar haveli',
  DAMAN_AND_DIU: 'daman and diu',
  DELHI: 'delhi',
  GOA: 'goa',
  GUJARAT: 'gujarat',
  HARYANA: 'haryana',
  HIMACHAL_PRADESH: 'himachal pradesh',
  JAMMU: 'jammu',
  JHARKHAND: 'jharkhand',
  KARNATAKA: 'karnataka',
  KASHMIR: 'kashmir',
  KERALA: 'kerala',
  LADAKH: 'ladakh',
  LAKSHADWEEP: 'lakshadweep',
  MADHYA_PRADESH: 'madhya pradesh',
  MAHARASHTRA: 'maharashtra',
  MANIPUR: 'manipur',
  MEGHALAYA: 'meghalaya',
  MIZORAM: 'mizoram',
  NAGALAND: 'nagaland',
  ODISHA: 'odisha',
  PUDUCHERRY: 'puducherry',
  PUNJAB: 'punjab',
  RAJASTHAN: 'rajasthan',
  SIKKIM: 'sikkim',
  TAMIL_NADU: 'tamil nadu',
  TELANGANA: 'telangana',
  TRIPURA: 'tripura',
  UTTARAKHAND: 'uttarakhand',
  UTTAR_PRADESH: 'uttar pradesh',
  WEST_BENGAL: 'west bengal',
} as const;
/**
 * Keeps the order of `STATES`, which decides when several names match: "jammu and kashmir"
 * contains two of them, and "jammu" comes first.
 */
const statesArray: readonly string[] = Object.values(STATES);

/** Position of the players of each state on a map with a width of 300. */
const statesCoordinates: Readonly<Record<string, readonly [top: number, left: number]>> = {
  [STATES.ANDAMAN_AND_NICOBAR_ISLANDS]: [290, 250],
  [STATES.ANDHRA_PRADESH]: [245, 105],
  [STATES.ARUNACHAL_PRADESH]: [100, 265],
  [STATES.ASSAM]: [125, 250],
  [STATES.BIHAR]: [130, 180],
  [STATES.CHANDIGARH]: [70, 80],
  [STATES.CHHATTISGARH]: [170, 140],
  [STATES.DADRA_AND_NAGAR_HAVELI]: [190, 45],
  [STATES.DAMAN_AND_DIU]: [185, 25],
  [STATES.DELHI]: [93, 88],
  [STATES.GOA]: [243, 55],
  [STATES.GUJARAT]: [160, 30],
  [STATES.HARYANA]: [90, 80],
  [STATES.HIMACHAL_PRADESH]: [55, 90],
  [STATES.JAMMU]: [45, 73],
  [STATES.JHARKHAND]: [155, 170],
  [STATES.KARNATAKA]: [250, 70],
  [STATES.KASHMIR]: [30, 70],
  [STATES.KERALA]: [310, 85],
  [STATES.LADAKH]: [20, 85],
  [STATES.LAKSHADWEEP]: [300, 30],
  [STATES.MADHYA_PRADESH]: [160, 100],
  [STATES.MAHARASHTRA]: [200, 70],
  [STATES.MANIPUR]: [145, 260],
  [STATES.MEGHALAYA]: [135, 230],
  [STATES.MIZORAM]: [160, 248],
  [STATES.NAGALAND]: [128, 268],
  [STATES.ODISHA]: [190, 170],
  [STATES.PUDUCHERRY]: [285, 110],
  [STATES.PUNJAB]: [70, 70],
  [STATES.RAJASTHAN]: [110, 50],
  [STATES.SIKKIM]: [115, 205],
  [STATES.TAMIL_NADU]: [295, 100],
  [STATES.TELANGANA]: [215, 110],
  [STATES.TRIPURA]: [155, 235],
  [STATES.UTTARAKHAND]: [80, 110],
  [STATES.UTTAR_PRADESH]: [115, 125],
  [STATES.WEST_BENGAL]: [165, 195],
};

/**
 * Distances from the upper left corner of the unscaled map.
 */
export interface MapPoint {
  top: number;
  left: number;
}

/**
 * The table lists top before left. An unknown state gets the upper left corner instead of an
 * error. `normalize` is applied as it is to `MAP_WIDTH`, so that the points stay in place on the
 * picture.
 */
export function positionOf(state: string): MapPoint {
  const [top, left] = statesCoordinates[state] ?? [0, 0];
  return { top: normalize(top), left: normalize(left) };
}

/** Former names that location services still return. */
const FORMER_NAMES: Readonly<Record<string, string>> = {
  orissa: STATES.ODISHA,
  pondicherry: STATES.PUDUCHERRY,
  uttaranchal: STATES.UTTARAKHAND,
};

/**
 * Returns the first state whose name contains this text or is a part of it, or else Delhi. The map
 * has two points for "Jammu and Kashmir" and for other united states. The first one is used.
 */
export function ownStateOf(text: string | null | undefined): string {
  // "Andaman & Nicobar" becomes "andaman and nicobar", which is a part of the full name in the
  // list. Only the first "&" is replaced.
  const name = text?.toLowerCase().replace('&', 'and').trim();
  // An empty name must be caught here, because each state name includes the empty text and the
  // search below would return the first state of the list.
  if (!name) {
    return STATES.DELHI;
  }
  // Former names need an exact match and come first: "orissa" shares no whole name with a current
  // state and would otherwise end as Delhi.
  return (
    FORMER_NAMES[name] ??
    statesArray.find((state) => state.includes(name) || name.includes(state)) ??
    STATES.DELHI
  );
}

/** Returns the states in which other players can appear: neither restricted nor too small. */
export function eligibleStates(): string[] {
  // Each setting falls back to its own default if the configured value is not a text, so one bad
  // value does not affect the other.
  const excluded = (['restrictedStates', 'pointerDisabledStates'] as const).map((key) => {
    const text: unknown = ConfigUtils.getRaraAppConfig()[key];
    return (typeof text === 'string' ? text : raraAppConfigDefaults[key]).toLowerCase();
  });
  // A state is left out if its name occurs anywhere in one of the texts, so their separators and
  // order do not matter. The own state is not exempt, but `movePlayers` keeps its player there
  // regardless.
  return statesArray.filter((state) => !excluded.some((text) => text.includes(state)));
}
