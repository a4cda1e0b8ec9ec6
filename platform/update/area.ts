/*
 * Registers the update screens, dialogs and worker with the platform. Screens and dialogs are
 * given as functions that import their module when called, so that code isn't evaluated at
 * registration, while `watchUpdateFileRequests` is imported together with this registration.
 */
import type { Area } from '@platform/core/area';
import type {} from './package/upgradeRoute';
import { watchUpdateFileRequests } from './updateFile';

interface ServerDemand {
  updateMessage?: string;
}

/**
 * Each key here types the data of the dialog with the same key in `update.dialogs`;
 * `DialogProps<'FLEXIBLE_UPDATE'>`, for example, relies on it.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    FLEXIBLE_UPDATE: {
      showFeatureFlexiblePopUp?: boolean;
      isFlexibleUpdateAllowed?: boolean;
      isInstallFailed?: boolean;
      isStrip: boolean;
    };
    WEB_SOFT_UPDATE: { isAutoDownload: boolean; apkPath: string; isStrip: boolean };
    SERVER_UPDATE_IOS: ServerDemand;
    SERVER_UPDATE_PLAYSTORE: ServerDemand;
    SERVER_UPDATE_WEB: ServerDemand;
  }
}

export const update: Area = {
  screens: {
    AppUpdate: () => import('./screens/MandatoryUpdate'),
    immediateinappupdate: () => import('./store/ImmediateInAppUpdate'),
  },
  dialogs: {
    FLEXIBLE_UPDATE: () => import('./dialogs/FlexibleUpdate'),
    WEB_SOFT_UPDATE: () => import('./dialogs/WebSoftUpdate'),
    SERVER_UPDATE_IOS: () => import('./dialogs/ServerUpdateIos'),
    SERVER_UPDATE_PLAYSTORE: () => import('./dialogs/ServerUpdatePlaystore'),
    SERVER_UPDATE_WEB: () => import('./dialogs/ServerAppUpdate'),
  },
  workers: [watchUpdateFileRequests],
};
