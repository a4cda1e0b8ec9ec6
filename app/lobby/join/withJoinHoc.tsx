/*
 * Wraps a join control so that it can start the checks, and mounts the location check while a run
 * waits for one. The checks set the run number to show it and clear the number to remove it.
 */
import { IS_FREE_APP } from '@app/config/environment';
import { LocationCheck } from '@platform/login/LocationCheck';
import { LOCATION_CHECK_SRC } from '@platform/login/locationConstants';
import { type ComponentType, useState } from 'react';
import { createJoinChecks } from './joinChecks';

export interface JoinControlProps {
  runChecksBeforeJoin: ReturnType<typeof createJoinChecks>['runChecksBeforeJoin'];
}

/** Hands a join control the checks before a join, and draws the location check beside it. */
export function withJoinHoc<Props extends object>(
  Control: ComponentType<Props & JoinControlProps>,
) {
  return function JoinControl(props: Props) {
    const [locationRun, setLocationRun] = useState<number>();
    // The lazy initialiser creates the checks once per mounted control, so their run counter and
    // current request survive each render.
    const [checks] = useState(() => createJoinChecks(setLocationRun));
    // With the run number as its key, a new run mounts a fresh location check.
    return (
      <>
        <Control {...props} runChecksBeforeJoin={checks.runChecksBeforeJoin} />
        {locationRun !== undefined && (
          <LocationCheck
            key={locationRun}
            source={LOCATION_CHECK_SRC.CASUAL_GAME}
            checkOnEachSession={IS_FREE_APP}
            onLocationValidated={checks.onLocationValidated}
            onBackPressedCallback={checks.onLocationLeft}
          />
        )}
      </>
    );
  };
}
