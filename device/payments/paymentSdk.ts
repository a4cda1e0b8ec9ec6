import { collect } from '../services/collector';
import { fakeServices } from '../services/fakeServices';
import { createEventChannel } from '../tools/eventChannel';

const CHANNEL = 'payments';

const events = createEventChannel<{ answer: string }>();
let hasService = false;
let isInitialised = false;

// The SDK answers later, in JSON text.
function answer(event: 'initiate_result' | 'process_result', payload: object): void {
  if (fakeServices) {
    const error = fakeServices.paymentFails ? { error: 'unavailable' } : {};
    setTimeout(() => events.emit('answer', JSON.stringify({ event, payload, ...error })), 50);
  }
}

/** The payment SDK, one service a process. Requests and answers are JSON texts. */
export const paymentSdk = {
  isNull: () => !hasService,

  createHyperServices(): void {
    hasService = true;
    collect(CHANNEL, 'createHyperServices');
  },

  isInitialised: async () => isInitialised,

  preFetch(request: string): void {
    collect(CHANNEL, 'preFetch', JSON.parse(request));
  },

  initiate(request: string): void {
    collect(CHANNEL, 'initiate', JSON.parse(request));
    isInitialised = fakeServices?.paymentFails === false;
    answer('initiate_result', {});
  },

  process(request: string): void {
    collect(CHANNEL, 'process', JSON.parse(request));
    const availableApps = fakeServices?.paymentApps.map((packageName) => ({ packageName }));
    answer('process_result', { availableApps });
  },

  /** True when the payment screen took the press. */
  onBackPressed: () => false,

  terminate(): void {
    collect(CHANNEL, 'terminate');
    hasService = false;
    isInitialised = false;
  },

  /** Answers, until the answered function is called. */
  onAnswer(listener: (answer: string) => void): () => void {
    return events.on('answer', listener);
  },
};
