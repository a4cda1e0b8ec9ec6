import { GuideRoute } from '@platform/core/routes';
import { screens } from '@platform/core/screens';

screens.add(GuideRoute.GUIDE, { load: () => import('./guide/Guide') });
