import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute, navigate, openRoute } from '@app/navigation/actions';
import { getFirstLink, onLink } from '@device/links';
import { autoApplyReferral } from '@platform/core/actions/auth';
import { find } from '@platform/core/area';
import { PlatformRoutes } from '@platform/core/routes';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { useEffect } from 'react';
import { MixpanelEvents } from '../events';
import { TABS } from '../home/tabs';
import { getNavRouteFromLink, type LinkRoute } from './route';

/** The last link that came before the home was there to open it. */
let pendingLink: string | undefined;
let isHomeMounted = false;

function open({ route, params, link }: LinkRoute): void {
  const all = { ...params, linkRoute: link };
  if (TABS.some((tab) => tab.route === route)) {
    // By the whole way, since the home may still be loading its tabs.
    const { Home, BottomScreenNavigator } = ROUTE_NAMES;
    navigate(Home, { screen: BottomScreenNavigator, params: { screen: route, params: all } });
  } else {
    openRoute(route, all);
  }
}

export function onReceiveURL(address: string): void {
  if (isRoute(ROUTE_NAMES.GameSearch) || isRoute(ROUTE_NAMES.GameTable)) {
    return;
  }
  const target = getNavRouteFromLink(address);
  const loginRequired = target?.route !== PlatformRoutes.LOGIN;
  const userLoggedIn = getPlatformState().authStore.isUserLoggedIn;
  mixpanelEvent(MixpanelEvents.DEEPLINK_RESOLVED, {
    capturedLink: address,
    loginRequired,
    userLoggedIn,
    params: target?.params,
  });
  if (!target) {
    return;
  }
  if (loginRequired && !(userLoggedIn && isHomeMounted)) {
    pendingLink = address;
    return;
  }
  if (!loginRequired && target.params.reco) {
    dispatchAction(autoApplyReferral(target.params.reco));
  }
  const act = find('links', target.path);
  if (act) {
    act(target.params);
  } else {
    open(target);
  }
}

/** Takes the link that started the app and those that follow, each once the home can open it. */
export function useLinks(isHomeOpen: boolean): void {
  useEffect(() => {
    void getFirstLink().then((address) => address && onReceiveURL(address));
    return onLink(onReceiveURL);
  }, []);

  useEffect(() => {
    isHomeMounted = isHomeOpen;
    const address = pendingLink;
    if (isHomeOpen && address) {
      pendingLink = undefined;
      onReceiveURL(address);
    }
  }, [isHomeOpen]);
}
