import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { SCREEN } from '@app/gametable/protocol/vocabulary';
import { showAlert } from '@device/alert';
import { exitApp } from '@device/exitApp';
import { currentRoute } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { DataState, INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import type { BattlePlayer } from './lobbySchema';
import { RematchState } from './vocabulary';

type Loaded<T> = Exclude<T, null | undefined | (typeof DataState)[keyof typeof DataState]>;

const notLoaded: unknown[] = [undefined, null, '', ...Object.values(DataState)];

/** False for the sentinels that a value on demand has until it is loaded. */
export function isDataAvailable<T>(value: T): value is Loaded<T> {
  return !notLoaded.includes(value);
}

export function shouldFetchData(value: unknown): boolean {
  return value === DataState.Uninitialized || value === DataState.Error;
}

/** Splits a match's players; for a rematch, those who can't take part are left out. */
export function getUsersInfo(
  players: readonly BattlePlayer[] | undefined,
  selfUserId: number | undefined,
  forRematch = false,
): { currentUser?: BattlePlayer; opponents: BattlePlayer[] } {
  const isSelf = ({ userId }: BattlePlayer) => userId === selfUserId;
  const others = players?.filter((player) => !isSelf(player)) ?? [];
  return {
    currentUser: players?.findLast(isSelf),
    opponents: forRematch
      ? others.filter(({ rematchState }) => rematchState !== RematchState.UNAVAILABLE)
      : others,
  };
}

/** Fisher-Yates, in place. */
export function getShuffledArray<T>(list: T[]): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [list[i], list[j]] = [list[j] as T, list[i] as T];
  }
  return list;
}

/** The place, in the server's list, that internal users may be barred from. */
export function getInternalUserBlockDialogSource(screen: string): number {
  switch (screen) {
    case SCREEN.CASH_GAME:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_CASH_GAME;
    case SCREEN.TOURNAMENT:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_LEADERBOARD_TOURNAMENT;
    default:
      return INTERNAL_USER_BLOCK_DIALOG_SOURCE.DEFAULT;
  }
}

const PAGE_LOAD_EVENTS = {
  [PlatformRoutes.ADD_CASH]: 'ADD_CASH_PAGE_LOAD',
  [PlatformRoutes.MY_WALLET]: 'MY_WALLET_PAGE_LOAD',
  [PlatformRoutes.MY_GAMES]: 'MY_GAMES_PAGE_LOAD',
  [PlatformRoutes.INVITATION]: 'REFERRAL_PAGE_LOAD',
  [PlatformRoutes.EARN_CASH]: 'EARN_CASH_PAGE_LOAD',
} as const;

function hasPageLoadEvent(route: string): route is keyof typeof PAGE_LOAD_EVENTS {
  return route in PAGE_LOAD_EVENTS;
}

/** Tells both analytics systems of the screens that they count. */
export function routeRelatedEvents(): void {
  const route = currentRoute() ?? '';
  if (hasPageLoadEvent(route)) {
    mixpanelEvent(MixpanelEvents[PAGE_LOAD_EVENTS[route]]);
    cleverTapEvent(CleverTapEvents[PAGE_LOAD_EVENTS[route]]);
  }
}

/** Asks before the app ends; `onLeave` runs first. */
export function exitAlert(onLeave?: () => void): void {
  showAlert({
    title: 'Confirm Exit',
    message: 'Do you really want to exit the app?',
    buttons: [
      { text: 'Cancel' },
      {
        text: 'Leave',
        onPress: () => {
          onLeave?.();
          exitApp();
        },
      },
    ],
  });
}

/** Lets the checks before a join switch the loader of whatever screen is there. */
let showLoader: ((show: boolean) => void) | undefined;

export const LobbyLoaderHandler = {
  registerCallback(callback: (show: boolean) => void): void {
    showLoader = callback;
  },
  clear(): void {
    showLoader = undefined;
  },
  setShowLoader(show: boolean): void {
    showLoader?.(show);
  },
};
