/*
 * Connects three modal types with the components that show them. This happens as a side effect of
 * the import, and nothing is exported, so the module has to be imported for the dialogs to be
 * registered.
 */
import { PlatformModalType } from '@platform/core/constants';
import { AccessDenied } from './AccessDenied';
import { platformDialogs } from './dialogs';
import { InfoDialog } from './InfoModalHOC';
import { VideoModal } from './video/VideoModal';

platformDialogs.add(PlatformModalType.ACCESS_DENIED, AccessDenied);
platformDialogs.add(PlatformModalType.TDS_BLOCK_MODAL, InfoDialog);
platformDialogs.add(PlatformModalType.VIDEO_PLAYER, VideoModal);
