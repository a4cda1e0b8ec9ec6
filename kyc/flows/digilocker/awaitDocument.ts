import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { ErrorType } from '@kyc/base/constants';
import { session } from '@kyc/base/session';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { replyOf } from '@kyc/engine/gateway/calls';
import { getTask, persistDocument } from '@kyc/engine/gateway/documents';
import { workflowTypeOf } from '@kyc/engine/kycState';
import type { UserDocument } from '@kyc/engine/types';
import type { MethodConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, ERROR_CONSTANTS, SEQUENTIAL_FLOW } from '@kyc/engine/vocabulary';
import { decisionOn } from '../decisions';
import { pause } from '../screenHooks';

const POLL_INTERVAL_MS = 1000;
/** Time for which requests may get no reply, because phones often lose their connection briefly. */
const MAX_OUTAGE_MS = 30_000;
const RUNNING_STATUSES = [DocumentStatus.JUST_SUBMITTED, DocumentStatus.SUBMITTED];

export interface DigilockerResult {
  /** Whether to return to the landing screen. Otherwise DigiLocker's last page stays open. */
  returnsToLanding: boolean;
  /** Error that the landing screen shows. */
  errorText?: string;
}

/**
 * Waits for a document that the user submits through DigiLocker. Polls every second, without a time
 * limit, while there is no document or its status is JUST_SUBMITTED or SUBMITTED. In a SEQUENTIAL
 * workflow the document must then be saved with `persistDocument`.
 *
 * Returns undefined if `shouldContinue` returns false during the polling. A refusal, or an outage of
 * more than 30 s, is logged and ends the polling with an error text for the user.
 */
export async function awaitDocument(
  taskId: string,
  shouldContinue: () => boolean,
  { errorCodeMapping, statusChangeReasonMapping }: MethodConfig,
): Promise<DigilockerResult | undefined> {
  try {
    const document = await poll(taskId, shouldContinue);
    if (!document) {
      return undefined;
    }
    if (decisionOn(document.documentStatus) === 'refused') {
      const reason = document.statusChangeReason;
      return {
        returnsToLanding: true,
        errorText: getErrorReasonByCode(reason, statusChangeReasonMapping),
      };
    }
    if (workflowTypeOf(Bootstrap.getWorkflow()) !== SEQUENTIAL_FLOW) {
      return { returnsToLanding: false };
    }
    const { result } = await repeatUntilReply(() => persistDocument({ taskId }));
    if (!result) {
      throw new Error('Reply to persistDocument has no result');
    }
    const { code } = result.status;
    return code === 200
      ? { returnsToLanding: true }
      : { returnsToLanding: true, errorText: getErrorReasonByCode(code, errorCodeMapping) };
  } catch (error) {
    Bootstrap.onError(error, ERROR_CONSTANTS.DIGILOCKER_ERROR, ErrorType.ERROR);
    return { returnsToLanding: true, errorText: errorCodeMapping.default };
  }
}

async function poll(
  taskId: string,
  shouldContinue: () => boolean,
): Promise<UserDocument | undefined> {
  for (;;) {
    await pause(POLL_INTERVAL_MS);
    const reply = await repeatUntilReply(async () =>
      shouldContinue() ? getTask(taskId) : undefined,
    );
    if (!shouldContinue()) {
      return undefined;
    }
    const document = reply?.data?.userDocument;
    if (document && !RUNNING_STATUSES.includes(document.documentStatus)) {
      return document;
    }
  }
}

/**
 * Sends a request again while it gets no reply, until the user signs out. Rejects after a refusal or a
 * long outage.
 */
async function repeatUntilReply<Reply>(request: () => Promise<Reply>): Promise<Reply> {
  let outageStart: number | undefined;
  for (;;) {
    try {
      return await request();
    } catch (failure) {
      outageStart ??= monotonicNow();
      if (replyOf(failure) || elapsedSince(outageStart) >= MAX_OUTAGE_MS) {
        throw failure;
      }
      await session.settleUnlessEnded(pause(POLL_INTERVAL_MS));
    }
  }
}
