import type { standIn } from '../phone/standIn';

/** What answers for the outside services. On phones nothing does as long as they aren't built in. */
export const serviceStandIn: typeof standIn | undefined = undefined;
