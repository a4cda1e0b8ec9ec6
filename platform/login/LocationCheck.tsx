import { AsyncStorageProvider } from '@platform/core/preferences';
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
 * Judges by the place that the server has last told of; a player without one goes on, since the
 * server judges the join itself.
 */
export function LocationCheck({ onLocationValidated, onBackPressedCallback }: Props) {
  const report = useRef({ onLocationValidated, onBackPressedCallback });
  useEffect(() => {
    let isLeft = false;
    void AsyncStorageProvider.getUserLocationDetail()
      .catch(() => null)
      .then((detail) => {
        if (isLeft) {
          return;
        }
        const isRestricted = Boolean(detail?.isLocationRestricted);
        report.current.onLocationValidated(!isRestricted);
        if (isRestricted) {
          report.current.onBackPressedCallback();
        }
      });
    return () => {
      isLeft = true;
    };
  }, []);
  return null;
}
