/**
 * Opens links from outside the app: the link that started it, links that arrive while it runs, and
 * links in push messages that the player taps.
 *
 * - Short links are resolved first (`resolve.ts`), which can take a request to the server. If a
 *   newer link arrives in the meantime, only the newer one opens. If the player presses a button that
 *   starts a game, none opens.
 * - Without a connection, a short link is tried again until the home screen is ready, and for a few
 *   seconds after that. It may be an invitation, whose referral code counts only during the sign-up.
 * - If the reply is slow, or the home screen is ready before it, another request starts, because the first
 *   one may have been lost. The first reply counts. After a few seconds on the home screen no link opens any more,
 *   because the player may already be doing something else.
 * - Before the sign-in, and until the home screen is ready, the newest link is kept and opened
 *   later. A link is also kept if the server ends the session just after it was opened: the player
 *   often returns by a link after days. It doesn't open for another player.
 * - During a search or a game all links are ignored, so that none takes the player away.
 * - An area can handle a link itself (`links` in its `area.ts`). Any other link opens a screen
 *   (`route.ts`).
 */
import { createLatestCheck, startPress } from '@app/battles/join/latestPress';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { getNavigation, navigate, openRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { getFirstLink, onLink } from '@device/links/links';
import { onMessageTap } from '@device/messages/pushMessages';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { autoApplyReferral } from '@platform/core/actions/auth';
import { closeDialog } from '@platform/core/actions/dialog';
import { findInAreas } from '@platform/core/area';
import { PlatformRoutes } from '@platform/core/routes';
import { isPlaying } from '@platform/core/runningGame';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useEffect } from 'react';
import { MixpanelEvents } from '../events';
import { TABS } from '../home/tabs';
import { ROOT_ROUTES } from '../navigation/routes';
import { findFinalLink } from './resolve';
import { getNavRouteFromLink, type LinkRoute } from './route';

interface Link {
  url: string;
  /** The link that `url` stands for, or an empty string if there is none. Undefined until the first reply. */
  finalLink?: string;
  /** When the link arrived or, if that was later, when the home screen became ready. */
  awaitedSince: number;
  /** Returns whether the player has pressed no button that starts a game since then. */
  isLatestPress: () => boolean;
  /**
   * Id of the player on whose home screen the link waits. The link doesn't open for another player. Undefined
   * until a home screen is ready.
   */
  userId?: string;
}

/** Newest link of all. Tells an older one that is still being resolved to stop. */
let newestLink: Link | undefined;

/** Newest link that waits for the home screen. */
let pendingLink: Link | undefined;

/** The link that was opened last, unless the player signs out. */
let opened: { link: Link; at: number } | undefined;

let isHomeMounted = false;

/**
 * Time on the home screen after which a link doesn't open any more. A slow phone needs the first seconds to
 * show the screen.
 */
const MAX_WAIT_MS = 8000;

/** A reply that takes longer has probably been lost, so a second request starts. */
const SLOW_REPLY_MS = 4000;

/** After this time, the end of the session has probably nothing to do with the link. */
const EXPIRY_MS = 10_000;

const startWaiting = () => ({
  awaitedSince: monotonicNow(),
  isLatestPress: createLatestCheck(),
  userId: isHomeMounted ? getPlatformState().authStore.userId : undefined,
});

const isAwaited = (link: Link): boolean =>
  newestLink === link && (!isHomeMounted || elapsedSince(link.awaitedSince) < MAX_WAIT_MS);

function forgetAtSignOut(): void {
  if (getPlatformState().authStore.logoutInProgress) {
    opened = undefined;
  }
}

function open({ route, params, link }: LinkRoute): void {
  const all = { ...params, linkRoute: link };
  // Close all dialogs, because they would cover the new screen. Mandatory ones open again after the
  // next reply of the server.
  dispatchAction(closeDialog());
  updateDialogAction(MODAL_TYPE.NONE);
  const { Home, BottomScreenNavigator } = ROUTE_NAMES;
  const stack = getNavigation()?.getRootState();
  const isAboveHome = stack && stack.routes[stack.index]?.name !== Home;
  const screens: readonly string[] = ROOT_ROUTES.home;
  // Some tabs are also screens of the root stack. If another screen covers the home, open them
  // above it, so that the player can go back to it.
  const opensAbove = isAboveHome && screens.includes(route);
  if (TABS.some((tab) => tab.route === route) && !opensAbove) {
    // Navigate by the full path to the tab, because the home screen may still be loading its tabs.
    navigate(Home, { screen: BottomScreenNavigator, params: { screen: route, params: all } });
  } else {
    openRoute(route, all);
  }
}

/** Opens a link from outside the app. See the rules at the top of this file. */
export async function onReceiveURL(url: string): Promise<void> {
  if (!isPlaying()) {
    const link = { url, ...startWaiting() };
    newestLink = link;
    const timer = setTimeout(() => isHomeMounted && void resolve(link), SLOW_REPLY_MS);
    await resolve(link);
    clearTimeout(timer);
  }
}

async function resolve(link: Link): Promise<void> {
  const finalLink = await findFinalLink(link.url, () => isAwaited(link));
  // Otherwise the other request for this link was faster.
  if (link.finalLink === undefined) {
    link.finalLink = finalLink;
    openWhenReady(link, finalLink);
  }
}

function openWhenReady(link: Link, finalLink: string): void {
  const target = getNavRouteFromLink(finalLink);
  const leadsToLogin = target.route === PlatformRoutes.LOGIN;
  const userLoggedIn = getPlatformState().authStore.isUserLoggedIn;
  mixpanelEvent(MixpanelEvents.DEEPLINK_RESOLVED, {
    capturedLink: link.url,
    finalLink,
    loginRequired: !leadsToLogin,
    userLoggedIn,
    params: target.params,
  });
  if (leadsToLogin) {
    if (target.params.reco) {
      dispatchAction(autoApplyReferral(target.params.reco));
    }
    // Nothing to open: either the sign-in is on the screen already, or the player has signed in.
    return;
  }
  if (!isAwaited(link)) {
    return;
  }
  if (!(userLoggedIn && isHomeMounted)) {
    pendingLink = link;
    return;
  }
  if (!finalLink || isPlaying() || !link.isLatestPress()) {
    return;
  }
  // The player no longer waits for a game that an earlier press may still be about to start.
  startPress();
  opened = { link, at: monotonicNow() };
  const act = findInAreas('links', target.path);
  if (!act || act(target.params) === false) {
    open(target);
  }
}

/**
 * Handles the link that started the app and all that follow. `isHomeOpen` tells when they can be
 * opened.
 */
export function useLinks(isHomeOpen: boolean): void {
  useEffect(() => {
    const receive = (url: string) => void onReceiveURL(url);
    void getFirstLink().then((url) => url && receive(url));
    const stops = [onLink(receive), onMessageTap(receive), rootStore.subscribe(forgetAtSignOut)];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, []);

  useEffect(() => {
    isHomeMounted = isHomeOpen;
    const { isUserLoggedIn, userId } = getPlatformState().authStore;
    if (!isUserLoggedIn && opened && elapsedSince(opened.at) < EXPIRY_MS) {
      pendingLink ??= opened.link;
    }
    const isResolving = newestLink && newestLink.finalLink === undefined;
    const link = isResolving ? newestLink : pendingLink;
    if (!isHomeOpen || !link) {
      return;
    }
    pendingLink = undefined;
    if (isPlaying() || (link.userId ?? userId) !== userId) {
      newestLink = undefined;
      return;
    }
    newestLink = Object.assign(link, startWaiting());
    if (link.finalLink === undefined) {
      void resolve(link);
    } else {
      openWhenReady(link, link.finalLink);
    }
  }, [isHomeOpen]);
}
