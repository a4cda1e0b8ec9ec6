/*
 * Importing this module registers LockedModal as the dialog for LOCKED_MODAL.
 */
import { PlatformModalType } from '@platform/core/constants';
import { platformDialogs } from '@platform/ui/dialogs';
import { LockedModal } from './LockedModal';

platformDialogs.add(PlatformModalType.LOCKED_MODAL, LockedModal);
