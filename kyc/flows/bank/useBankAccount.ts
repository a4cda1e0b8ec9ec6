import { ErrorType } from '@kyc/base/constants';
import { parseError } from '@kyc/base/parseError';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { workflowTypeOf } from '@kyc/engine/check';
import { getErrorReasonByCode } from '@kyc/engine/details';
import type { DocumentReply } from '@kyc/engine/gateway/calls';
import { submitBankDetails, verifyBankDocument } from '@kyc/engine/gateway/documents';
import { bankValidateIFSC } from '@kyc/engine/gateway/numbers';
import { SCREENS } from '@kyc/engine/screens';
import { isLandingInFront, navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UserDocument } from '@kyc/engine/types';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { useScreenName } from '@kyc/engine/useScreenName';
import { bankValidations } from '@kyc/engine/validations';
import { ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useEffect, useEffectEvent, useState } from 'react';
import { PayoutState, stateAfter } from '../payoutState';
import { completeAfter, pause, useIsOpen, useLeadOn } from '../screenHooks';
import { describeDocuments, describeWorkflow } from './bankEvents';
import { findBranchProblem, isIfsc } from './bankRules';

export interface BankParams {
  /** "parallel" for one document of several; otherwise the account is all that is asked for. */
  flow?: string;
  data?: {
    /** Of the workflow's configuration. */
    workflowId?: number;
    /** What was sent before. */
    bankDetails?: { accountNumber?: string; ifsc?: string; taskId?: string };
  };
}

const MISMATCH_MS = 2000;
const RESULT_MS = 3000;
const NO_ERRORS = { confirmation: '', ifsc: '', submission: '' };

/** An account on its way from the form to the gateway's answer. */
export function useBankAccount({ flow, data }: BankParams, config: BankConfig) {
  const isParallelFlow = flow === 'parallel';
  const earlier = data?.bankDetails ?? {};
  const leadOn = useLeadOn();
  const isOpen = useIsOpen();
  const [state, setState] = useState(PayoutState.NOT_STARTED);
  const [entries, setEntries] = useState(() => {
    const { accountNumber = '', ifsc = '' } = isParallelFlow ? earlier : {};
    return { accountNumber, confirmed: accountNumber, ifsc: accountNumber && ifsc };
  });
  const [errors, setErrors] = useState(NO_ERRORS);
  const [document, setDocument] = useState<UserDocument>();
  const { errorMessaging } = config.mainScreen;
  const { accountNumber, confirmed, ifsc } = entries;

  const isSame = bankValidations().areAccountNumberSame(accountNumber, confirmed);
  const isTyping = state === PayoutState.NOT_STARTED;
  const tellMismatch = useEffectEvent(() => {
    const confirmation = errorMessaging.accountNumberMismatch ?? '';
    setErrors((before) => ({ ...before, confirmation }));
  });
  // Every edit of a number starts it anew.
  useEffect(() => {
    if (!isTyping || isSame || !accountNumber || !confirmed) {
      return;
    }
    const timer = setTimeout(() => tellMismatch(), MISMATCH_MS);
    return () => clearTimeout(timer);
  }, [accountNumber, confirmed, isTyping, isSame]);

  const messages = config.failureScreen.errorMessaging;
  const failure = messages[String(document?.statusChangeReason ?? '')] ?? messages[''];
  useScreenName(SCREENS.BANK_SCREEN + state + SCREENS.SCREEN);
  const tellView = useEffectEvent((seen: PayoutState) => {
    const view = {
      ...describeWorkflow(),
      bankDetails: data,
      flow: isParallelFlow ? 'parallel' : 'bank',
    };
    if (seen === PayoutState.NOT_STARTED) {
      trackEvent('BANK_SCREEN_LOADED', view);
    } else if (seen === PayoutState.STARTED) {
      trackEvent('BANK_PENDING_SUBMISSION_SCREEN_LOADED', view);
    } else if (seen === PayoutState.FAILED) {
      trackEvent('BANK_FAILURE_SCREEN_LOADED', { ...view, errorMsg: failure?.message });
    }
  });
  useEffect(() => tellView(state), [state]);

  const returnToForm = (problems: Partial<typeof NO_ERRORS>) => {
    setErrors((before) => ({ ...before, submission: '', ...problems }));
    setState(PayoutState.NOT_STARTED);
  };

  const submit = (): Promise<DocumentReply> =>
    isParallelFlow
      ? submitBankDetails({
          workflowConfigId: data?.workflowId,
          reSubmit: earlier.taskId !== undefined,
          existingTaskId: earlier.taskId,
          documentDetails: { accountNumber, ifsc: ifsc.toUpperCase() },
          kycWorkflowType: workflowTypeOf(Bootstrap.getWorkflow()),
        })
      : verifyBankDocument(ifsc, accountNumber);

  async function handleValidate(): Promise<void> {
    trackEvent('BANK_VALIDATE_CLICKED', { ...describeDocuments(), isParallelFlow });
    if (!isSame) {
      returnToForm({ confirmation: errorMessaging.accountNumberMismatch });
      return;
    }
    setState(PayoutState.STARTED);
    const branch = await bankValidateIFSC(ifsc);
    if (!isOpen()) {
      return;
    }
    if (!branch.status) {
      returnToForm({ submission: config.errorCodeMapping.default });
      return;
    }
    const problem = findBranchProblem(branch);
    if (problem) {
      returnToForm({ ifsc: errorMessaging[problem] });
      return;
    }
    try {
      const res = await submit();
      trackEvent('BANK_SUBMIT', { res, isParallelFlow });
      await handleReply(res);
    } catch (error) {
      trackEvent('BANK_SUBMIT', { err: parseError(error), isParallelFlow });
      if (!isParallelFlow) {
        Bootstrap.onError(error, ERROR_CONSTANTS.BANK_SUBMIT_ERROR, ErrorType.ERROR);
      }
      returnToForm({ submission: config.errorCodeMapping.default });
    }
  }

  async function handleReply(reply: DocumentReply): Promise<void> {
    const code = reply.status?.code;
    if (code !== 200) {
      returnToForm({ submission: getErrorReasonByCode(code, config.errorCodeMapping) });
      return;
    }
    const submitted = reply.data?.userDocument;
    setDocument(submitted);
    const next = stateAfter(submitted?.documentStatus);
    const showLanding = () => navigateToMainScreen({ reload: true });
    const returnToLanding = () => leadOn(showLanding);
    // Who didn't wait for the answer has not seen there yet what it changes.
    if (isParallelFlow && isLandingInFront()) {
      showLanding();
      return;
    }
    // Among other documents, one that is decided later leads back to them at once.
    if (isParallelFlow && next === PayoutState.PENDING) {
      returnToLanding();
      return;
    }
    setState(next);
    if (isParallelFlow) {
      void pause(RESULT_MS).then(returnToLanding);
    } else if (next === PayoutState.SUCCESS) {
      completeAfter(RESULT_MS);
    }
  }

  const enter = (changes: Partial<typeof entries>, problems: Partial<typeof NO_ERRORS>) => {
    setEntries((before) => ({ ...before, ...changes }));
    setErrors((before) => ({ ...before, submission: '', ...problems }));
  };
  return {
    isParallelFlow,
    state,
    entries,
    errors,
    failure,
    handleValidate,
    returnToForm: () => returnToForm({}),
    handleAccountNumberChange: (text: string) =>
      enter({ accountNumber: text }, { confirmation: '' }),
    handleConfirmedAccountNumberChange: (text: string) =>
      enter({ confirmed: text }, { confirmation: '' }),
    handleIFSCChange: (text: string) =>
      enter(
        { ifsc: text },
        { ifsc: isIfsc(text, config.fields.ifsc) ? '' : errorMessaging.invalidIfsc },
      ),
    areDetailsFilled: Object.values(entries).some(Boolean),
    // What failed on the way may be tried again as it stands.
    isSubmitDisabled:
      Object.values(entries).some((entry) => !entry) || Boolean(errors.confirmation || errors.ifsc),
  };
}
