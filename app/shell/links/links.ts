import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { getNavigation, navigate, openRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { getFirstLink, onLink } from '@device/links/links';
import { onMessageTap } from '@device/messages/pushMessages';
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

/** The last link that came before the home was there to open it. */
let pendingLink: string | undefined;
let isHomeMounted = false;

/** An earlier link that is still being looked up gives way to it. */
let newestLink: string | undefined;

function open({ route, params, link }: LinkRoute): void {
  const all = { ...params, linkRoute: link };
  // The screen would open unseen below a dialog; what the server demands comes again with its next reply.
  dispatchAction(closeDialog());
  updateDialogAction(MODAL_TYPE.NONE);
  const { Home, BottomScreenNavigator } = ROUTE_NAMES;
  const stack = getNavigation()?.getRootState();
  const isAboveHome = stack && stack.routes[stack.index]?.name !== Home;
  const screens: readonly string[] = ROOT_ROUTES.home;
  // From above the home, the tabs that are screens of their own too leave open what is there.
  const opensAbove = isAboveHome && screens.includes(route);
  if (TABS.some((tab) => tab.route === route) && !opensAbove) {
    // By the whole way, since the home may still be loading its tabs.
    navigate(Home, { screen: BottomScreenNavigator, params: { screen: route, params: all } });
  } else {
    openRoute(route, all);
  }
}

/**
 * Opens what an address from outside speaks of, after the sign-in when that comes first. Nobody is taken
 * out of a game or a search, however urgent the message is.
 */
export async function onReceiveURL(address: string): Promise<void> {
  if (isPlaying()) {
    return;
  }
  newestLink = address;
  const finalLink = await findFinalLink(address);
  const target = getNavRouteFromLink(finalLink);
  const leadsToLogin = target.route === PlatformRoutes.LOGIN;
  const userLoggedIn = getPlatformState().authStore.isUserLoggedIn;
  mixpanelEvent(MixpanelEvents.DEEPLINK_RESOLVED, {
    capturedLink: address,
    finalLink,
    loginRequired: !leadsToLogin,
    userLoggedIn,
    params: target.params,
  });
  if (leadsToLogin) {
    if (target.params.reco) {
      dispatchAction(autoApplyReferral(target.params.reco));
    }
    // The sign-in is open already; who has done it is where the link would have brought him.
    return;
  }
  if (newestLink !== address) {
    return;
  }
  if (!(userLoggedIn && isHomeMounted)) {
    pendingLink = address;
    return;
  }
  if (!finalLink || isPlaying()) {
    return;
  }
  const act = findInAreas('links', target.path);
  if (!act || act(target.params) === false) {
    open(target);
  }
}

/** Takes the link that started the app and those that follow, each once the home can open it. */
export function useLinks(isHomeOpen: boolean): void {
  useEffect(() => {
    const receive = (address: string) => void onReceiveURL(address);
    void getFirstLink().then((address) => address && receive(address));
    const stops = [onLink(receive), onMessageTap(receive)];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, []);

  useEffect(() => {
    isHomeMounted = isHomeOpen;
    const address = pendingLink;
    if (isHomeOpen && address) {
      pendingLink = undefined;
      void onReceiveURL(address);
    }
  }, [isHomeOpen]);
}
