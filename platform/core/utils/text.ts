/*
 * Builds the variable parts of texts: it fills placeholders, inserts the app's name and support
 * address, and picks wording by configuration. The registry, the wallet switch and the store are
 * read at each call, so a finished text keeps its old values when the configuration changes later.
 * Nothing is cached here.
 */
import { rupeeSymbol, WalletSwitchConfig } from '../constants';
import { KivoraPlatform } from '../registry';
import { getPlatformState } from '../store';
import { cashText } from '../texts/cashText';

/** Replaces each "%s" by the next value. */
export function stringFormatting(text: string, values: readonly unknown[]): string;
export function stringFormatting(
  text: string | undefined,
  values: readonly unknown[],
): string | undefined;
export function stringFormatting(text: string | undefined, values: readonly unknown[]) {
  // The value is returned by a function, because "$" has a special meaning in a replacement string.
  return values.reduce<string | undefined>(
    (filled, value) => filled?.replace('%s', () => String(value)),
    text,
  );
}

/**
 * Replaces every occurrence, while `stringFormatting` uses up one "%s" for each value. An
 * undefined text stays undefined.
 */
export function getBrandName(text: string): string;
export function getBrandName(text: string | undefined): string | undefined;
export function getBrandName(text: string | undefined) {
  return text?.replaceAll('%brandName', () => KivoraPlatform.getAppName());
}

export function getBrandSupport(text: string): string;
export function getBrandSupport(text: string | undefined): string | undefined;
export function getBrandSupport(text: string | undefined) {
  return text?.replaceAll('%brandSupport', () => KivoraPlatform.getSupportEmail());
}

/**
 * Empty while the wallet switch is on, so callers can put it before an amount without checking the
 * switch.
 */
export function getRupeeText(): string {
  return WalletSwitchConfig.getWalletSwitchEnable() ? '' : rupeeSymbol;
}

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Not for secrets: the result can be predicted. */
export function generateRandomID(length: number): string {
  // `Math.random()` stays below 1, so the index runs from 0 to 61 and `charAt` finds a character
  // each time.
  return Array.from({ length }, () =>
    LETTERS_AND_DIGITS.charAt(Math.floor(Math.random() * LETTERS_AND_DIGITS.length)),
  ).join('');
}

/**
 * Needs three or more word characters, dots or hyphens, one "@", and then three or more letters:
 * `abc@upi` passes, `ab@upi` and `abc@up1` don't.
 */
export function isValidUpi(id: string): boolean {
  return /^[\w.-]{3,}@[A-Za-z]{3,}$/.test(id);
}

/**
 * Bare values such as `5` or `null` are valid JSON too, so true doesn't mean that the text holds
 * an object.
 */
export function isJsonString(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

export function getEntryFeeText(): string {
  return getPlatformState().splashStore.showEntryText ? cashText.entryFee : cashText.buyIn;
}
