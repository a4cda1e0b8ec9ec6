const UNITS = [
  { letter: 'D', seconds: 86_400 },
  { letter: 'H', seconds: 3_600 },
  { letter: 'M', seconds: 60 },
  { letter: 'S', seconds: 1 },
] as const;

type UnitLetter = (typeof UNITS)[number]['letter'];
export type TimeParts = Readonly<Record<UnitLetter, number>>;

/**
 * Splits seconds over the units whose letters appear in `units`. An absent unit is 0 and leaves its
 * seconds to the next, so "MS" counts every minute there is.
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

/** Drops the units that have run out: days and hours, then hours and minutes, minutes and seconds. */
export function narrowUnits(seconds: number, units: string): string {
  if (units === 'MS') {
    return units;
  }
  const withoutDays = splitTime(seconds, units).D < 1 ? 'HM' : units;
  return splitTime(seconds, withoutDays).H < 1 ? 'MS' : withoutDays;
}

const twoDigits = (value: number): string => String(Math.floor(value)).padStart(2, '0');

export interface TimeFigure {
  figure: string;
  unit: string;
}

/** "05", "m": what a countdown writes for each of its units. */
export function timeFigures(seconds: number, units: string): TimeFigure[] {
  const parts = splitTime(seconds, units);
  return UNITS.filter(({ letter }) => units.includes(letter)).map(({ letter }) => ({
    figure: twoDigits(parts[letter]),
    unit: letter.toLowerCase(),
  }));
}

/** The two units that fit a length best. */
export function bestUnits(seconds: number): string {
  if (seconds > 86_400) {
    return 'DH';
  }
  return seconds > 3_600 ? 'HM' : 'MS';
}
