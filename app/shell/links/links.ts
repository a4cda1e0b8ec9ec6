/**
 * Opens links from outside the app: the link that started it, links that arrive while it runs, and
 * links in push messages that the player taps.
 *
 * - Short links are resolved first (`resolve.ts`), which can take a request to the server. If a
 *   newer link arrives in the meantime, only the newer one opens. If the player presses a button that
 *   starts a game, none opens.
 * - Without a connection, a short link is tried again: for a few seconds, or until the sign-in. It may
 *   be an invitation, whose referral code counts only during the sign-up.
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

/** Newest link that waits for the home screen. With a `userId`, it opens only for that player. */
let pendingLink: { url: string; userId?: string } | undefined;
let isHomeMounted = false;

/** Time in which a signed-in player still waits for a short link that could not be resolved. */
const RETRY_MS = 5000;

/** After this time, the end of the session has probably nothing to do with the link. */
const EXPIRY_MS = 10_000;

const NONE = { url: '', at: Number.NEGATIVE_INFINITY, userId: '' };

/** The link that was opened last, unless the player signs out. */
let opened = NONE;

/** Newest link of all. Tells an older one that is still being resolved to stop. */
let newestLink: { url: string; step: 'resolving' | 'retrying' | 'resolved' } | undefined;

function forgetAtSignOut(): void {
  if (getPlatformState().authStore.logoutInProgress) {
    opened = NONE;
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
  if (isPlaying()) {
    return;
  }
  const link: typeof newestLink = { url, step: 'resolving' };
  newestLink = link;
  const arrivedAt = monotonicNow();
  const isLatestPress = createLatestCheck();
  const finalLink = await findFinalLink(url, () => {
    link.step = 'retrying';
    return (
      newestLink === link &&
      (!getPlatformState().authStore.isUserLoggedIn || elapsedSince(arrivedAt) < RETRY_MS)
    );
  });
  link.step = 'resolved';
  const target = getNavRouteFromLink(finalLink);
  const leadsToLogin = target.route === PlatformRoutes.LOGIN;
  const userLoggedIn = getPlatformState().authStore.isUserLoggedIn;
  mixpanelEvent(MixpanelEvents.DEEPLINK_RESOLVED, {
    capturedLink: url,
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
  if (newestLink !== link) {
    return;
  }
  if (!(userLoggedIn && isHomeMounted)) {
    pendingLink = { url };
    return;
  }
  if (!finalLink || isPlaying() || !isLatestPress()) {
    return;
  }
  // The player no longer waits for a game that an earlier press may still be about to start.
  startPress();
  opened = { url, at: monotonicNow(), userId: getPlatformState().authStore.userId };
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
    if (!isUserLoggedIn && elapsedSince(opened.at) < EXPIRY_MS) {
      pendingLink ??= opened;
    }
    if (isHomeOpen && newestLink?.step === 'resolving') {
      // The newest link opens as soon as its request has a reply.
      pendingLink = undefined;
      return;
    }
    // Resolves a link again that waits for its next attempt. Otherwise it would open some time
    // later, when the player is already doing something else.
    const link = newestLink?.step === 'retrying' ? { url: newestLink.url } : pendingLink;
    if (isHomeOpen && link) {
      pendingLink = undefined;
      if ((link.userId ?? userId) === userId) {
        void onReceiveURL(link.url);
      }
    }
  }, [isHomeOpen]);
}
