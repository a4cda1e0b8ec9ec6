import { raraAppConfigDefaults } from '@app/config/raraAppConfig';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { normalize } from '@platform/core/screen';

/** From the top and from the left, where a player of the state stands on a map 300 wide. */
const PLACES: Readonly<Record<string, readonly [top: number, left: number]>> = {
  'andaman and nicobar islands': [290, 250],
  'andhra pradesh': [245, 105],
  'arunachal pradesh': [100, 265],
  assam: [125, 250],
  bihar: [130, 180],
  chandigarh: [70, 80],
  chhattisgarh: [170, 140],
  'dadra and nagar haveli': [190, 45],
  'daman and diu': [185, 25],
  delhi: [93, 88],
  goa: [243, 55],
  gujarat: [160, 30],
  haryana: [90, 80],
  'himachal pradesh': [55, 90],
  jammu: [45, 73],
  jharkhand: [155, 170],
  karnataka: [250, 70],
  kashmir: [30, 70],
  kerala: [310, 85],
  ladakh: [20, 85],
  lakshadweep: [300, 30],
  'madhya pradesh': [160, 100],
  maharashtra: [200, 70],
  manipur: [145, 260],
  meghalaya: [135, 230],
  mizoram: [160, 248],
  nagaland: [128, 268],
  odisha: [190, 170],
  puducherry: [285, 110],
  punjab: [70, 70],
  rajasthan: [110, 50],
  sikkim: [115, 205],
  'tamil nadu': [295, 100],
  telangana: [215, 110],
  tripura: [155, 235],
  uttarakhand: [80, 110],
  'uttar pradesh': [115, 125],
  'west bengal': [165, 195],
};

const statesArray: readonly string[] = Object.keys(PLACES);

export interface MapPoint {
  top: number;
  left: number;
}

export function placeOf(state: string): MapPoint {
  const [top, left] = PLACES[state] ?? [0, 0];
  return { top: normalize(top), left: normalize(left) };
}

/** The first state whose name contains the text; the capital for a text that fits none. */
export function ownStateOf(text: string | null | undefined): string {
  const name = text?.toLowerCase().trim();
  return (name && statesArray.find((state) => state.includes(name))) || 'delhi';
}

/** Where the other players may come from: neither barred from games nor too small to show. */
export function eligibleStates(): string[] {
  const barred = (['restrictedStates', 'pointerDisabledStates'] as const).map((key) => {
    const text: unknown = ConfigUtils.getRaraAppConfig()[key];
    return (typeof text === 'string' ? text : raraAppConfigDefaults[key]).toLowerCase();
  });
  return statesArray.filter((state) => !barred.some((text) => text.includes(state)));
}
