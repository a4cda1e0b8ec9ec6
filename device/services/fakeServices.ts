import type { fakeDevice } from '../phone/fakeDevice';

/** What answers for the outside services. On phones nothing does as long as they aren't built in. */
export const fakeServices: typeof fakeDevice | undefined = undefined;
