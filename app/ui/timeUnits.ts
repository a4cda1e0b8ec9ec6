const UNITS = [
  { letter: 'D', seconds: 86_400 },
  { letter: 'H', seconds: 3_600 },
  { letter: 'M', seconds: 60 },
  { letter: 'S', seconds: 1 },
] as const;

type UnitLetter = (typeof UNITS)[number]['letter'];
export type TimeParts = Readonly<Record<UnitLetter, number>>;

/**
 * Splits seconds into the given units, which are letters of "DHMS". A missing unit is 0, and its
 * time is part of the next smaller unit: 2 hours are 120 minutes with "MS". The results are not
 * rounded.
 */
export function splitTime(seconds: number, units: string): TimeParts {
  const parts = { D: 0, H: 0, M: 0, S: 0 };
  let rest = seconds;
  for (const unit of UNITS) {
    if (!units.includes(unit.letter)) {
      continue;
    }
    parts[unit.letter] = rest / unit.seconds;
    rest %= unit.seconds;
  }
  return parts;
}

/**
 * Returns smaller units for the end of a countdown: "HM" if less than a day is left, and "MS" if
 * less than an hour is left.
 */
export function narrowUnits(seconds: number, units: string): string {
  if (units === 'MS' || splitTime(seconds, units).D >= 1) {
    return units;
  }
  return splitTime(seconds, 'HM').H < 1 ? 'MS' : 'HM';
}

const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, '0');

export interface TimeUnitText {
  digits: string;
  unit: string;
}

/**
 * Returns the text for each unit: a number with two digits, such as "05", and a letter, such as
 * "m".
 */
export function timeUnitTexts(seconds: number, units: string): TimeUnitText[] {
  const parts = splitTime(seconds, units);
  return UNITS.filter(({ letter }) => units.includes(letter)).map(({ letter }) => ({
    digits: twoDigits(parts[letter]),
    unit: letter.toLowerCase(),
  }));
}

/** Returns the two units that are best for this time: "DH", "HM" or "MS". */
export function bestUnits(seconds: number): string {
  if (seconds > 86_400) {
    return 'DH';
  }
  return seconds > 3_600 ? 'HM' : 'MS';
}
