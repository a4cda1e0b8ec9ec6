/*
 * Registers the home screen with a loader that imports its code on demand.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { screens } from '@platform/core/screenRegister';

screens.add(ROUTE_NAMES.Home, { load: () => import('./home/HomeScreenDrawer') });
