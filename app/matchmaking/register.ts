import { ROUTE_NAMES } from '@app/config/routes';
import { screens } from '@platform/core/screens';

screens.add(ROUTE_NAMES.GameSearch, {
  load: () => import('./search/MatchMaking'),
  gestureEnabled: false,
});
