/*
 * Declares what this folder adds to the platform: a link action, a screen and dialogs. Screens and
 * dialogs are given as import functions, so their code loads only when one is called.
 */
import { updateDialogState } from '@platform/core/actions/dialog';
import { CustomAction } from '@platform/core/appLinks';
import type { Area } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction } from '@platform/core/store';
import type { GuideParams } from './guide/guidePage';

/**
 * Merges the parameters of `Guide` into the shared route types; it has no effect at run time.
 */
declare module '@platform/core/routes' {
  interface RouteParams {
    Guide: GuideParams;
  }
}

export const ui: Area = {
  links: {
    [CustomAction.PLAY_VIDEO]({ id }) {
      if (id) {
        const type = PlatformModalType.VIDEO_PLAYER;
        dispatchAction(updateDialogState({ type, data: { videoId: id } }));
      }
      // Also returned when the link has no `id`, in which case no dialog opens.
      return true;
    },
  },
  screens: { Guide: () => import('./guide/Guide') },
  dialogs: {
    ACCESS_DENIED: () => import('./AccessDenied'),
    TDS_BLOCK_MODAL: () => import('./InfoModalHOC'),
    VIDEO_PLAYER: () => import('./video/VideoModal'),
  },
};
