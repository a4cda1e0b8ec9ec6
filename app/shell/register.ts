import { ROUTE_NAMES } from '@app/config/routes';
import { AppShutDown } from '@app/ui/AppShutDown';
import { PlatformModalType } from '@platform/core/constants';
import { screens } from '@platform/core/screens';
import { platformDialogs } from '@platform/ui/dialogs';

screens.add(ROUTE_NAMES.Home, { load: () => import('./home/HomeScreenDrawer') });

platformDialogs.add(PlatformModalType.APP_SHUT_DOWN, AppShutDown);
