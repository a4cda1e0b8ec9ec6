import type { Area } from '@platform/core/area';
import type { GuideParams } from './guide/guidePage';

declare module '@platform/core/routes' {
  interface RouteParams {
    Guide: GuideParams;
  }
}

export const ui: Area = {
  screens: { Guide: () => import('./guide/Guide') },
  dialogs: {
    ACCESS_DENIED: () => import('./AccessDenied'),
    TDS_BLOCK_MODAL: () => import('./InfoModalHOC'),
    VIDEO_PLAYER: () => import('./video/VideoModal'),
  },
};
