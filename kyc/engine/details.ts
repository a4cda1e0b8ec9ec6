import type { DetailPair, ReasonCode } from './types';
import type { CodeTexts } from './uiConfig';

/**
 * Converts pairs to an object; the name says the opposite. If a field occurs twice, the later value
 * is used.
 */
export const convertObjectToPairs = (pairs: readonly DetailPair[]): Record<string, string> =>
  Object.fromEntries(pairs.map(({ field, value }) => [field, value]));

/** Converts an object to pairs; the name says the opposite. */
export const convertPairsToObject = (details: Readonly<Record<string, string>>): DetailPair[] =>
  Object.entries(details).map(([field, value]) => ({ field, value }));

/** Returns the text for a code of the gateway, or the default text. */
export const getErrorReasonByCode = (
  code: ReasonCode | null | undefined,
  texts?: CodeTexts,
): string | undefined => (code && texts?.[code]) || texts?.default;
