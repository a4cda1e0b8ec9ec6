import type { DetailPair, ReasonCode } from './types';
import type { CodeTexts } from './uiConfig';

/** Of two pairs with the same field, the later one stays. */
export const convertObjectToPairs = (pairs: readonly DetailPair[]): Record<string, string> =>
  Object.fromEntries(pairs.map(({ field, value }) => [field, value]));

export const convertPairsToObject = (details: Readonly<Record<string, string>>): DetailPair[] =>
  Object.entries(details).map(([field, value]) => ({ field, value }));

/** The text of a code of the gateway's, or the one for codes that have none. */
export const getErrorReasonByCode = (
  code: ReasonCode | null | undefined,
  texts?: CodeTexts,
): string | undefined => (code && texts?.[code]) || texts?.default;
