/*
 * Registers the lobby screen, whose module is imported on demand.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { screens } from '@platform/core/screenRegister';

screens.add(ROUTE_NAMES.Lobby, { load: () => import('./home/FreeGameLobby') });
