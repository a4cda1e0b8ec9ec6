import { AMOUNT_FORMAT_TYPE, type AmountFormatType, rupeeSymbol } from '../constants';

/** Returns 0 for anything that isn't a number. */
export function getValidNumber(value: unknown): number {
  return Number(value) || 0;
}

export function getFormattedAmount(value: unknown): string {
  return getValidNumber(value).toFixed(2);
}

export function roundTo1(value: number): number {
  return Math.round(value * 10) / 10;
}

export function roundTo2(value: number): number {
  return Math.round(value * 100) / 100;
}

/** Groups the digits as in India, and keeps all decimals: 12,34,567.50. */
export function getFormattedRupeeAmount(
  amount: number | string | null | undefined,
  formatType: AmountFormatType,
): string {
  if (formatType !== AMOUNT_FORMAT_TYPE.COMMA_SEPARATED_NUMBERS) {
    return '';
  }
  const text = String(amount ?? '');
  const point = text.indexOf('.');
  if (point < 0) {
    return groupDigits(text);
  }
  return `${groupDigits(text.slice(0, point) || '0')}.${text.slice(point + 1) || '0'}`;
}

/** Splits the digits into groups of three, two and two from the right. The rest stays one group. */
function groupDigits(text: string): string {
  const [, sign = '', crores = '', ...rest] =
    /^(-?)(\d*?)(\d{0,2}?)(\d{0,2}?)(\d{0,3})$/.exec(text) ?? [];
  return sign + [crores, ...rest].filter(Boolean).join(',');
}

/**
 * Formats a number with at most three decimals, grouped as in India: 12,34,567.5. Doesn't use
 * `Intl`, because its first call would delay the first screen by a frame.
 */
export function formatIndianNumber(value: number): string {
  const [whole = '', decimals] = String(Math.round(value * 1000) / 1000).split('.');
  const grouped = whole.replace(/\B(?=(\d{2})*\d{3}$)/g, ',');
  return decimals ? `${grouped}.${decimals}` : grouped;
}

export function getCommaSeparatedNumber(value: number, withSymbol = true): string {
  return (withSymbol ? rupeeSymbol : '') + formatIndianNumber(Math.abs(value));
}

/** Returns "+ ₹1,500", "- ₹20" or " ₹0", for example. */
export function getSignedCommaSeparatedNumber(value: number, withSymbol = true): string {
  const sign = value > 0 ? '+' : value < 0 ? '-' : '';
  return `${sign}${withSymbol ? ' ' : ''}${getCommaSeparatedNumber(value, withSymbol)}`;
}
