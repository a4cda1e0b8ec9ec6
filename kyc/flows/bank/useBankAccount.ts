import { ErrorType } from '@kyc/base/constants';
import { parseError } from '@kyc/base/parseError';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import type { DocumentReply } from '@kyc/engine/gateway/calls';
import { submitBankDetails, verifyBankDocument } from '@kyc/engine/gateway/documents';
import { bankValidateIFSC } from '@kyc/engine/gateway/numbers';
import { workflowTypeOf } from '@kyc/engine/kycState';
import { SCREENS } from '@kyc/engine/screens';
import { isLandingInFront, navigateToMainScreen } from '@kyc/engine/sdkNavigation';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { UserDocument } from '@kyc/engine/types';
import type { BankConfig } from '@kyc/engine/uiConfig';
import { useScreenName } from '@kyc/engine/useScreenName';
import { bankValidations } from '@kyc/engine/validations';
import { ERROR_CONSTANTS } from '@kyc/engine/vocabulary';
import { useEffect, useEffectEvent, useState } from 'react';
import { describeDocuments } from '../describeDocuments';
import { PayoutState, stateAfter } from '../payoutState';
import { completeAfter, pause, useIsMounted, useRunWhenFocused } from '../screenHooks';
import { describeWorkflow } from './bankEvents';
import { findBranchProblem, isIfsc } from './bankRules';

export interface BankParams {
  /**
   * "parallel" if the landing screen has opened this screen. Otherwise the workflow consists only
   * of this screen.
   */
  flow?: string;
  data?: {
    /** Id of the workflow's configuration. */
    workflowId?: number;
    /** The account that the user has submitted earlier. */
    bankDetails?: { accountNumber?: string; ifsc?: string; taskId?: string };
  };
}

const MISMATCH_DELAY_MS = 2000;
const RESULT_SHOWN_MS = 3000;
const NO_ERRORS = { confirmation: '', ifsc: '', submission: '' };

/**
 * State of the bank account screen, from the form to the result.
 *
 * - First the gateway looks up the bank branch by its IFSC. If payments to the branch are possible,
 *   the account is submitted. Errors of both requests return to the form.
 * - If this screen was opened from the landing screen, it shows the result for 3 s and then returns
 *   there. If the account isn't decided yet, there is no result to show, so it returns at once.
 * - Otherwise the app's `onComplete` is called 3 s after a success. After a refusal, or without a
 *   decision, `BankFailure` is shown until the user leaves.
 */
export function useBankAccount({ flow, data }: BankParams, config: BankConfig) {
  const isParallelFlow = flow === 'parallel';
  const earlierAccount = data?.bankDetails ?? {};
  const runWhenFocused = useRunWhenFocused();
  const isMounted = useIsMounted();
  const [state, setState] = useState(PayoutState.NOT_STARTED);
  const [entries, setEntries] = useState(() => {
    const { accountNumber = '', ifsc = '' } = isParallelFlow ? earlierAccount : {};
    return { accountNumber, confirmed: accountNumber, ifsc: accountNumber && ifsc };
  });
  const [errors, setErrors] = useState(NO_ERRORS);
  const [document, setDocument] = useState<UserDocument>();
  const { errorMessaging } = config.mainScreen;
  const { accountNumber, confirmed, ifsc } = entries;

  const isSame = bankValidations().areAccountNumberSame(accountNumber, confirmed);
  const isTyping = state === PayoutState.NOT_STARTED;
  const showMismatch = useEffectEvent(() => {
    const confirmation = errorMessaging.accountNumberMismatch ?? '';
    setErrors((before) => ({ ...before, confirmation }));
  });
  // Show the mismatch when the user hasn't changed either number for 2 s.
  useEffect(() => {
    if (!isTyping || isSame || !accountNumber || !confirmed) {
      return;
    }
    const timer = setTimeout(() => showMismatch(), MISMATCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [accountNumber, confirmed, isTyping, isSame]);

  const messages = config.failureScreen.errorMessaging;
  const failure = messages[String(document?.statusChangeReason ?? '')] ?? messages[''];
  useScreenName(SCREENS.BANK_SCREEN + state + SCREENS.SCREEN);
  const trackView = useEffectEvent((shownState: PayoutState) => {
    const eventData = {
      ...describeWorkflow(),
      bankDetails: data,
      flow: isParallelFlow ? 'parallel' : 'bank',
    };
    if (shownState === PayoutState.NOT_STARTED) {
      trackEvent('BANK_SCREEN_LOADED', eventData);
    } else if (shownState === PayoutState.STARTED) {
      trackEvent('BANK_PENDING_SUBMISSION_SCREEN_LOADED', eventData);
    } else if (shownState === PayoutState.FAILED) {
      trackEvent('BANK_FAILURE_SCREEN_LOADED', { ...eventData, errorMsg: failure?.message });
    }
  });
  useEffect(() => trackView(state), [state]);

  const returnToForm = (newErrors: Partial<typeof NO_ERRORS>) => {
    setErrors((before) => ({ ...before, submission: '', ...newErrors }));
    setState(PayoutState.NOT_STARTED);
  };

  const submit = (): Promise<DocumentReply> =>
    isParallelFlow
      ? submitBankDetails({
          workflowConfigId: data?.workflowId,
          reSubmit: earlierAccount.taskId !== undefined,
          existingTaskId: earlierAccount.taskId,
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
    if (!isMounted()) {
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
    if (!isParallelFlow && !isMounted()) {
      // The user has left the check before the reply, so what needed the check must not go on.
      return;
    }
    const code = reply.status?.code;
    if (code !== 200) {
      returnToForm({ submission: getErrorReasonByCode(code, config.errorCodeMapping) });
      return;
    }
    const submitted = reply.data?.userDocument;
    setDocument(submitted);
    const next = stateAfter(submitted?.documentStatus);
    const showLanding = () => navigateToMainScreen({ reload: true });
    const returnToLanding = () => runWhenFocused(showLanding);
    // The user has gone back before the reply, so refresh the landing screen with the new status.
    if (isParallelFlow && isLandingInFront()) {
      showLanding();
      return;
    }
    if (isParallelFlow && next === PayoutState.PENDING) {
      returnToLanding();
      return;
    }
    setState(next);
    if (isParallelFlow) {
      void pause(RESULT_SHOWN_MS).then(returnToLanding);
    } else if (next === PayoutState.SUCCESS) {
      completeAfter(RESULT_SHOWN_MS);
    }
  }

  const changeEntries = (
    changes: Partial<typeof entries>,
    newErrors: Partial<typeof NO_ERRORS>,
  ) => {
    setEntries((before) => ({ ...before, ...changes }));
    setErrors((before) => ({ ...before, submission: '', ...newErrors }));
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
      changeEntries({ accountNumber: text }, { confirmation: '' }),
    handleConfirmedAccountNumberChange: (text: string) =>
      changeEntries({ confirmed: text }, { confirmation: '' }),
    handleIFSCChange: (text: string) =>
      changeEntries(
        { ifsc: text },
        { ifsc: isIfsc(text, config.fields.ifsc) ? '' : errorMessaging.invalidIfsc },
      ),
    areDetailsFilled: Object.values(entries).some(Boolean),
    // An error of the submission doesn't disable the button, so the user can submit the same data
    // again.
    isSubmitDisabled:
      Object.values(entries).some((entry) => !entry) || Boolean(errors.confirmation || errors.ifsc),
  };
}
