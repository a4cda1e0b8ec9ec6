/*
 * Registers the search screen, which is loaded on demand, without gestures.
 */
import { ROUTE_NAMES } from '@app/config/routes';
import { screens } from '@platform/core/screenRegister';

screens.add(ROUTE_NAMES.GameSearch, {
  load: () => import('./search/MatchMaking'),
  gestureEnabled: false,
});
