import { collect } from '../services/collector';
import { fakeServices } from '../services/fakeServices';
import { createEventChannel } from '../tools/eventChannel';

const CHANNEL = 'payments';

const events = createEventChannel<{ answer: string }>();
let isCreated = false;
let isInitialised = false;

/** Sends a result to the `onAnswer` listeners, later and as a JSON string, as the real SDK does. */
function answer(event: 'initiate_result' | 'process_result', payload: object): void {
  if (fakeServices) {
    const error = fakeServices.paymentFails ? { error: 'unavailable' } : {};
    setTimeout(() => events.emit('answer', JSON.stringify({ event, payload, ...error })), 50);
  }
}

/**
 * Replaces the payment SDK, which can't be used here: sends its calls to the collector, and answers
 * them only where `fakeServices` exist. Requests and results are JSON strings.
 */
export const paymentSdk = {
  isNull: () => !isCreated,

  createHyperServices(): void {
    isCreated = true;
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

  /** Whether the payment screen has handled the back button. */
  onBackPressed: () => false,

  terminate(): void {
    collect(CHANNEL, 'terminate');
    isCreated = false;
    isInitialised = false;
  },

  /** Calls the listener with each result, until the returned function is called. */
  onAnswer(listener: (answer: string) => void): () => void {
    return events.on('answer', listener);
  },
};
