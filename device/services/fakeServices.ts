import type { fakeDevice } from '../phone/fakeDevice';

/**
 * Simulated replies of external services. Undefined on phones, where these services are still missing.
 */
export const fakeServices: typeof fakeDevice | undefined = undefined;
