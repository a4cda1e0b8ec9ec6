import { PlatformModalType } from '@platform/core/constants';
import { GuideRoute } from '@platform/core/routes';
import { screens } from '@platform/core/screens';
import { AccessDenied } from './AccessDenied';
import { platformDialogs } from './dialogs';

screens.add(GuideRoute.GUIDE, { load: () => import('./guide/Guide') });

platformDialogs.add(PlatformModalType.ACCESS_DENIED, AccessDenied);
