/*
 * Lists the platform's watcher sagas as functions, not yet started.
 */
import { watchAuthSagas } from './auth';
import { watchFetchCashProfileData } from './profile';
import { watchSplashSaga } from './splash';

export const platformSagas = [watchAuthSagas, watchFetchCashProfileData, watchSplashSaga];
