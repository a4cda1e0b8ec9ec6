/*
 * Holds the typed UPI id and takes it through two gateway calls, a check and then the
 * verification. An id that is refused by the check leaves the form on screen with an error, while
 * an accepted one moves the state to `STARTED` and then to the outcome. An effect reacts to each
 * new state by tracking the view and, for a success or a pending result, by scheduling the end of
 * the step.
 */
import { ErrorType } from '@kyc/base/constants';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { verifyUpiDocument } from '@kyc/engine/gateway/documents';
import { validateUPI } from '@kyc/engine/gateway/numbers';
import { SCREENS } from '@kyc/engine/screens';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UpiConfig } from '@kyc/engine/uiConfig';
import { useScreenName } from '@kyc/engine/useScreenName';
import { regexMatch } from '@kyc/engine/validations';
import { ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useEffect, useRef, useState } from 'react';
import { PayoutState, stateAfter } from '../payoutState';
import { completeAfter, useIsMounted } from '../screenHooks';

/**
 * States without an event are listed as undefined, so that every state used here has an entry.
 */
const VIEW_EVENTS = {
  [PayoutState.NOT_STARTED]: 'UPI_LANDINGSCREEN_LOADED',
  [PayoutState.SUCCESS]: 'UPI_SUCCESSSCREEN_LOADED',
  [PayoutState.PENDING]: 'UPI_VERIFICATIONTRANSITIONSCREEN_LOADED',
  [PayoutState.STARTED]: undefined,
  [PayoutState.FAILED]: undefined,
} as const;

const RESULT_SHOWN_MS = 2000;

/**
 * State of the UPI screen. The gateway first checks whether the id exists and isn't banned, and
 * then verifies it.
 */
export function useUpiId({ fields, errorCodeMapping }: UpiConfig) {
  const { regex, regexError = '' } = fields.documentNumber;
  const isMounted = useIsMounted();
  const [state, setState] = useState(PayoutState.NOT_STARTED);
  const [upiId, setUpiId] = useState('');
  const [errorText, setErrorText] = useState('');
  // The same text as `upiId`, but readable from a request that is still running. Such a request
  // sees only the `upiId` of the render in which it started.
  const latestId = useRef('');

  useScreenName(SCREENS.UPI_SCREEN + state + SCREENS.SCREEN);
  useEffect(() => {
    const event = VIEW_EVENTS[state];
    if (event) {
      trackEvent(event);
    }
    // After a failure nothing is scheduled, so the user can correct the id and try again.
    if (state === PayoutState.SUCCESS || state === PayoutState.PENDING) {
      completeAfter(RESULT_SHOWN_MS);
    }
  }, [state]);

  const isValid = regexMatch(upiId, regex);

  async function handleVerifyUpi(): Promise<void> {
    trackEvent('UPI_VERIFYBUTTON_CLICKED', { upiId });
    // False if the user has left the screen or changed the id since the button was pressed.
    const shouldContinue = () => isMounted() && latestId.current === upiId;
    if (!isValid) {
      setErrorText(regexError);
      return;
    }
    try {
      const { data } = await validateUPI(upiId);
      if (!shouldContinue()) {
        return;
      }
      // A reply without data counts as invalid. An id that exists but is banned gets the text for
      // `upiBanned`.
      if (!data?.isUpiValid || data.isUpiBanned) {
        setErrorText(errorCodeMapping[data?.isUpiValid ? 'upiBanned' : 'upiInValid'] ?? '');
        return;
      }
      setState(PayoutState.STARTED);
      const { status, data: reply } = await verifyUpiDocument(upiId);
      const document = status.success ? reply?.userDocument : undefined;
      const next = stateAfter(document?.documentStatus);
      if (next === PayoutState.FAILED) {
        // If the request itself was refused there is no document to give a reason, so the code of
        // the status is used.
        const reason = status.success ? document?.statusChangeReason : status.code;
        setErrorText(getErrorReasonByCode(reason, errorCodeMapping) ?? '');
      }
      setState(next);
    } catch (error) {
      Bootstrap.onError(error, ERROR_CONSTANTS.UPI_VERIFY_ERROR, ErrorType.ERROR);
      if (shouldContinue()) {
        setErrorText(errorCodeMapping.default ?? '');
        setState(PayoutState.FAILED);
      }
    }
  }

  return {
    state,
    upiId,
    errorText,
    isValid,
    handleUpiChange: (text: string) => {
      // Set at once, so that a reply for the previous text is ignored even before the next render.
      latestId.current = text;
      setErrorText('');
      setUpiId(text);
    },
    handleVerifyUpi,
  };
}
