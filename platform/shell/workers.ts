import { platformAreas } from './areas';

/** All sagas of the platform, for apps that run them themselves. */
export const platformSagas = platformAreas.flatMap(({ workers = [] }) => workers);
