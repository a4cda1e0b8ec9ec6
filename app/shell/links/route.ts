import { ROUTE_NAMES } from '@app/config/routes';
import { PlatformRoutes } from '@platform/core/routes';

/** Path words of links; any other leads to the lobby. */
const WEB_ROUTES: Readonly<Record<string, string>> = {
  gamelobby: ROUTE_NAMES.Lobby,
  mygames: PlatformRoutes.MY_GAMES,
  offers: PlatformRoutes.EARN_CASH,
  addcash: PlatformRoutes.ADD_CASH,
  missions: PlatformRoutes.MISSIONS,
  faq: PlatformRoutes.GUIDE,
  invitation: PlatformRoutes.INVITATION,
  mywallet: PlatformRoutes.MY_WALLET,
  withdrawal: PlatformRoutes.WITHDRAW_CASH,
  myprofile: PlatformRoutes.MY_PROFILE,
  kyc: PlatformRoutes.KYC_UPDATE,
  updateprofile: PlatformRoutes.UPDATE_PROFILE,
  addressverification: PlatformRoutes.ADDRESS_VERIFICATION,
  login: PlatformRoutes.LOGIN,
  mytransactions: PlatformRoutes.ALL_TRANSACTIONS,
  leaderboard: ROUTE_NAMES.Leaderboard,
  leaderboardResult: ROUTE_NAMES.LeaderboardResult,
  wallettds: PlatformRoutes.TDS_BREAKDOWN,
  reports: PlatformRoutes.REPORTS_REDIRECT,
};

export interface LinkRoute {
  path: string;
  route: string;
  params: Record<string, string>;
  /** Path and query as they stand in the link. */
  link: string;
}

/** Screens are handed functions and switches under such names, and no link may take their place. */
const isData = (name: string) => !/^(on|set)[A-Z]|^headerShown$/.test(name);

/** Where a link of the app leads. */
export function getNavRouteFromLink(finalLink: string): LinkRoute {
  const link = finalLink.split('/')[3] ?? '';
  const [path = '', query = ''] = link.split('?');
  const params = [...new URLSearchParams(query)].filter(([name]) => isData(name));
  return {
    path,
    route: (Object.hasOwn(WEB_ROUTES, path) && WEB_ROUTES[path]) || ROUTE_NAMES.Lobby,
    params: Object.fromEntries(params),
    link,
  };
}
