import type { Area } from '@platform/core/area';
import { watchUpdateFileRequests } from './updateFile';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    FLEXIBLE_UPDATE: {
      showFeatureFlexiblePopUp?: boolean;
      isFlexibleUpdateAllowed?: boolean;
      isStrip: boolean;
    };
    WEB_SOFT_UPDATE: { isAutoDownload: boolean; apkPath: string; isStrip: boolean };
  }
}

export const update: Area = { workers: [watchUpdateFileRequests] };
