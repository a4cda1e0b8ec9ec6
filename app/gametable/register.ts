import { ROUTE_NAMES } from '@app/config/routes';
import { screens } from '@platform/core/screenRegister';

// No swipe from the edge: nobody leaves a running game by accident.
screens.add(ROUTE_NAMES.GameTable, {
  load: () => import('./screen/GameTable'),
  gestureEnabled: false,
});
