import type { PictureSource } from '@app/assets/images';
import type { AdvertisementBanner } from '@app/config/appConfig';
import { IS_FREE_APP } from '@app/config/environment';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { SearchDetails } from '@app/server/searchTracking';
import type { CalendarRecord } from '@device/calendar/calendarTypes';
import type { AnimationDocument } from '@device/views/animationPlayer';
import type { Area } from '@platform/core/area';
import type { CalendarResult } from '@platform/services/CalendarService';
import { contestLinks } from './contestLinks';

interface ContestInfo {
  battleId: number;
  source: string;
}

export interface HowToPlayInfo extends Partial<Omit<SearchDetails, 'entryFee'>> {
  /** True if the player has pressed Play. Closing the rules then starts the search. */
  fromSearch: boolean;
  isContest?: boolean;
  entryValue?: number;
}

export interface ReminderInfo {
  title?: string;
  tag: string;
  /** Both times are in epoch milliseconds. */
  startTime: number | string;
  endTime: number | string;
  /**
   * Link that the calendar entry contains. An entry with the same times and link counts as a
   * duplicate.
   */
  deepLink: string;
  /** Question in the dialog. By default it consists of the tag and the fee. */
  customText?: string;
  entryValue?: number;
  calendarParams: CalendarRecord;
  /** Receives the result when the app has tried to save the entry. */
  callback?: (result: CalendarResult) => void;
}

declare module '@app/store/dialogs' {
  interface LobbyDialogs {
    ADVERTISEMENT_BANNER: AdvertisementBanner & {
      comingFrom: string;
      /** URL of an image that replaces all texts. */
      fullBannerImage?: string;
    };
    CALENDAR_EVENT_REMINDER: ReminderInfo;
    BATTLE_DC_CONFIRMATION: {
      entryValue: number;
      numberOfPlayers: number;
      appliedDC: number;
      onPlayClick: () => void;
    };
    CANCEL_SEARCH: { handleMatchmakingClose?: (from: string) => void };
    CASH_GAME_HOW_TO_PLAY: HowToPlayInfo;
    CONFIRM_BATTLE_PAYMENT: {
      entryValue: number;
      walletApplied?: number;
      screen?: string;
      /** Continues the join, which closes the dialog once the fee is confirmed. */
      onPlayClick: () => unknown;
      /** Called when the player closes the dialog without paying. */
      onModalClose?: () => void;
    };
    CONTEST_CONFIRMATION: ContestInfo & { isIntro?: boolean };
    CONTEST_INTRO: ContestInfo;
    CONTEST_SEARCH_TIMEOUT: { isInstant: boolean; upsellTemplateList?: readonly BattleTile[] };
    FTUX_MODAL: {
      lottieSource?: AnimationDocument;
      imageSource?: PictureSource;
      tagText?: string;
    };
    LOW_BALANCE: {
      entryValue?: number;
      battleId?: number | string;
      /** Rupees that the player has to add to be able to pay the fee. */
      addCashRequired?: number;
      /** Returns that amount for the current balance. 0 closes the dialog. */
      findMissingMoney?: () => number;
      /** Continues the join after a deposit. */
      onAddCashReturn?: () => void;
      preAddCashCb?: () => void;
      src?: string;
      from_screen?: string;
    };
    SEARCH_TIMEOUT: { onRetry: () => unknown; isCancelled?: boolean };
    DYNAMIC_VIEW_MODAL: undefined;
    NOTIFICATION_PERMISSION: { onSuccess: () => void };
    SORT_CASH_GAMES: { currentSort: number; sortState: (chosen: number) => void };
    VIDEO_MODAL: { videoConfigName?: string; onCtaClick?: () => void };
    VIDEO_MODAL_YT: { videoId?: string; onCtaClick?: () => void };
    VIDEO_STEPS_FLOW: { videoConfigName?: string; onComplete?: () => void };
  }
}

declare module '@platform/core/routes' {
  interface RouteParams {
    Lobby: { tab: 'ONE' | 'TWO' } | undefined;
  }
}

export const lobby: Area = {
  links: contestLinks,
  screens: {
    Lobby: () => import('./home/FreeGameLobby'),
    // The paid build's wallet is a page of another system.
    ...(IS_FREE_APP && { MyWallet: () => import('./wallet/FreeAppWallet') }),
  },
  lobbyDialogs: {
    ADVERTISEMENT_BANNER: () => import('./dialogs/AdvertisementBanner'),
    BATTLE_DC_CONFIRMATION: () => import('./dialogs/payment/BattleDcConfirmation'),
    CALENDAR_EVENT_REMINDER: () => import('./dialogs/CalendarEventReminder'),
    CANCEL_SEARCH: () => import('./dialogs/CancelSearch'),
    CASH_GAME_HOW_TO_PLAY: () => import('./dialogs/HowToPlay'),
    CONFIRM_BATTLE_PAYMENT: () => import('./dialogs/payment/ConfirmBattlePayment'),
    CONTEST_CONFIRMATION: () => import('./contests/ContestConfirmationModal'),
    CONTEST_INTRO: () => import('./contests/ContestIntro'),
    FTUX_MODAL: () => import('./dialogs/launch/FtuxModal'),
    LOW_BALANCE: () => import('./dialogs/GSTLowBalance'),
    DYNAMIC_VIEW_MODAL: () => import('./dialogs/dynamicView/DynamicViewModal'),
    NOTIFICATION_PERMISSION: () => import('./dialogs/NotificationModal'),
    SORT_CASH_GAMES: () => import('./dialogs/SortCashGames'),
    VIDEO_MODAL: () => import('./dialogs/video/VideoModal'),
    VIDEO_MODAL_YT: () => import('./dialogs/video/VideoModalYoutube'),
    VIDEO_STEPS_FLOW: () => import('./dialogs/video/VideoStepsFlowModal'),
    SEARCH_TIMEOUT: () => import('./dialogs/SearchTimeout'),
  },
  lobbyDialogsOnBack: {
    SEARCH_TIMEOUT: 'leavesSearch',
    // The back button must not skip these videos.
    VIDEO_MODAL: 'ignored',
    VIDEO_STEPS_FLOW: 'ignored',
  },
  widgets: { contestTile: () => import('./contests/FloatingContestWidget') },
};
