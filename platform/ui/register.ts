import { PlatformModalType } from '@platform/core/constants';
import { GuideRoute } from '@platform/core/routes';
import { screens } from '@platform/core/screens';
import { AccessDenied } from './AccessDenied';
import { platformDialogs } from './dialogs';
import { InfoDialog } from './InfoModalHOC';
import { VideoModal } from './video/VideoModal';

screens.add(GuideRoute.GUIDE, { load: () => import('./guide/Guide') });

platformDialogs.add(PlatformModalType.ACCESS_DENIED, AccessDenied);
platformDialogs.add(PlatformModalType.TDS_BLOCK_MODAL, InfoDialog);
platformDialogs.add(PlatformModalType.VIDEO_PLAYER, VideoModal);
