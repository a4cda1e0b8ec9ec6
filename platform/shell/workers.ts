import { platformAreas } from './areas';

/** All background work of the platform, for apps that start it themselves. */
export const platformSagas = platformAreas.flatMap(({ workers = [] }) => workers);
