import { IS_FREE_APP } from '@app/config/environment';
import { LocationCheck } from '@platform/location/LocationCheck';
import { LOCATION_CHECK_SRC } from '@platform/location/locationEvents';
import { type ComponentType, useState } from 'react';
import { createJoinChecks, type LocationQuestion } from './joinChecks';

export interface JoinControlProps {
  runChecksBeforeJoin: ReturnType<typeof createJoinChecks>;
}

/**
 * Gives a button the function that runs the checks before a join, and renders the location check
 * for it.
 */
export function withJoinHoc<Props extends object>(
  Control: ComponentType<Props & JoinControlProps>,
) {
  return function JoinControl(props: Props) {
    const [question, setQuestion] = useState<LocationQuestion>();
    const [runChecksBeforeJoin] = useState(() => createJoinChecks(setQuestion));
    return (
      <>
        <Control {...props} runChecksBeforeJoin={runChecksBeforeJoin} />
        {question && (
          <LocationCheck
            key={question.id}
            source={LOCATION_CHECK_SRC.CASUAL_GAME}
            checkOnEachSession={IS_FREE_APP}
            onLocationValidated={question.onLocationValidated}
            onBackPressedCallback={question.onBackPressedCallback}
            onContinue={question.onContinue}
          />
        )}
      </>
    );
  };
}
