/*
 * Starts services in two effects: the payment listener once per mount, even before the sign-in,
 * and the rest when both ids are known. A change of either id starts the second group again. The
 * free app skips payments and experiments.
 */
import { FRAUD_ENV, FRAUD_LOG, IS_FREE_APP } from '@app/config/environment';
import { isIos } from '@device/phone/platform';
import { fraudDetection } from '@device/services/fraudDetection';
import { getInitiatePayload, juspayEventListener } from '@platform/account/payment';
import { createCTNotificationChannels } from '@platform/services/notificationChannels';
import { PaymentProvider } from '@platform/services/PaymentProvider';
import { useEffect } from 'react';
import { callExperimentApiAndSendEvent, EXPERIMENT } from '../startup/experiments';

/**
 * Starts the external services that need to know the player, and loads the player's experiments.
 */
export function useSignedInServices(userId: string, sessionId: string): void {
  // The value that `juspayEventListener` returns becomes the effect's cleanup.
  useEffect(() => (IS_FREE_APP ? undefined : juspayEventListener()), []);

  useEffect(() => {
    if (!userId || !sessionId) {
      return;
    }
    if (!isIos()) {
      fraudDetection.start(userId, sessionId, FRAUD_ENV, FRAUD_LOG);
    }
    createCTNotificationChannels();
    if (!IS_FREE_APP) {
      // Neither call is awaited, so the payment setup and the experiments may finish in either
      // order.
      void PaymentProvider.initiate(getInitiatePayload(userId));
      void callExperimentApiAndSendEvent([EXPERIMENT.ADD_CASH_PACKS, EXPERIMENT.OSTRA_KYC_EXP]);
    }
  }, [userId, sessionId]);
}
