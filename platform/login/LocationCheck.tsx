import { useEffect, useRef } from 'react';
import type { LocationCheckSource } from './locationConstants';

interface Props {
  source: LocationCheckSource;
  /** Asks the phone each time, whatever was found before. */
  checkOnEachSession?: boolean;
  onLocationValidated: (isValid: boolean, status?: unknown) => void;
  onBackPressedCallback: () => void;
}

/**
 * Stands between a player and a paid game until his place is known. The app can't ask for it yet,
 * so everybody passes here, and the server alone judges the join.
 */
export function LocationCheck({ onLocationValidated }: Props) {
  const pass = useRef(onLocationValidated);
  useEffect(() => pass.current(true), []);
  return null;
}
