import { ErrorType } from '@kyc/base/constants';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { verifyUpiDocument } from '@kyc/engine/gateway/documents';
import { validateUPI } from '@kyc/engine/gateway/numbers';
import { SCREENS } from '@kyc/engine/screens';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UpiConfig } from '@kyc/engine/uiConfig';
import { regexMatch } from '@kyc/engine/validations';
import { DocumentStatus, ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useEffect, useState } from 'react';
import { completeAfter } from '../screenHooks';

/** Also parts of the names by which user events call the screen. */
export enum UpiState {
  NOT_STARTED = 'not_started',
  STARTED = 'started',
  PENDING = 'pending',
  FAILED = 'failed',
  SUCCESS = 'success',
}

const STATES: Partial<Record<DocumentStatus, UpiState>> = {
  [DocumentStatus.VERIFIED]: UpiState.SUCCESS,
  [DocumentStatus.REJECTED]: UpiState.FAILED,
  [DocumentStatus.MANUAL_REVIEW]: UpiState.PENDING,
};

const EVENTS = {
  [UpiState.NOT_STARTED]: 'UPI_LANDINGSCREEN_LOADED',
  [UpiState.SUCCESS]: 'UPI_SUCCESSSCREEN_LOADED',
  [UpiState.PENDING]: 'UPI_VERIFICATIONTRANSITIONSCREEN_LOADED',
  [UpiState.STARTED]: undefined,
  [UpiState.FAILED]: undefined,
} as const;

const RESULT_MS = 2000;

/** An id on its way from the form to the gateway's answer. */
export function useUpiId({ fields, errorCodeMapping }: UpiConfig) {
  const { regex, regexError = '' } = fields.documentNumber;
  const [state, setState] = useState(UpiState.NOT_STARTED);
  const [upiId, setUpiId] = useState('');
  const [errorText, setErrorText] = useState('');

  useEffect(() => {
    Bootstrap.pushScreen(SCREENS.UPI_SCREEN + state + SCREENS.SCREEN);
    const event = EVENTS[state];
    if (event) {
      trackEvent(event);
    }
    if (state === UpiState.SUCCESS || state === UpiState.PENDING) {
      completeAfter(RESULT_MS);
    }
  }, [state]);

  const isValid = regexMatch(upiId, regex);

  async function handleVerifyUpi(): Promise<void> {
    trackEvent('UPI_VERIFYBUTTON_CLICKED', { upiId });
    if (!isValid) {
      setErrorText(regexError);
      return;
    }
    try {
      const { data } = await validateUPI(upiId);
      if (!data?.isUpiValid) {
        setErrorText(errorCodeMapping.upiInValid ?? '');
        return;
      }
      if (data.isUpiBanned) {
        setErrorText(errorCodeMapping.upiBanned ?? '');
        return;
      }
      setState(UpiState.STARTED);
      const reply = await verifyUpiDocument(upiId);
      if (reply.status.success) {
        const status = reply.data?.userDocument?.documentStatus;
        setState((status !== undefined && STATES[status]) || UpiState.STARTED);
      } else {
        setErrorText(getErrorReasonByCode(reply.status.code, errorCodeMapping) ?? '');
        setState(UpiState.FAILED);
      }
    } catch (error) {
      Bootstrap.onError(error, ERROR_CONSTANTS.UPI_VERIFY_ERROR, ErrorType.ERROR);
      setErrorText(errorCodeMapping.default ?? '');
      setState(UpiState.FAILED);
    }
  }

  return {
    state,
    upiId,
    setUpiId,
    errorText,
    isValid,
    handleUpiChange: (text: string) => {
      setErrorText('');
      setUpiId(text);
    },
    handleVerifyUpi,
  };
}
