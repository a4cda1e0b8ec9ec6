import { ROUTE_NAMES } from '@app/config/routes';
import { PlatformRoutes } from '@platform/core/routes';

/** First word in the path of links that open a screen. `CustomAction` has those of other links. */
export const LinkPath = {
  BOTTOM_TABS: 'bottomtabs',
  HOME: 'home',
  GAMES: 'gamelobby',
  MY_GAMES: 'mygames',
  OFFERS: 'offers',
  ADDCASH: 'addcash',
  LANGUAGE: 'language',
  MISSIONS: 'missions',
  FAQ: 'faq',
  INVITATION: 'invitation',
  MY_WALLET: 'mywallet',
  WITHDRAWAL: 'withdrawal',
  MY_PROFILE: 'myprofile',
  KYC: 'kyc',
  UPDATE_PROFILE: 'updateprofile',
  ADDRESS_VERIFICATION: 'addressverification',
  LOGIN: 'login',
  MY_TRANSACTIONS: 'mytransactions',
  CALL_SUPPORT: 'callSupport',
  LEADERBOARD: 'leaderboard',
  LEADERBORAD_RESULT: 'leaderboardResult',
  WALLET_TDS: 'wallettds',
  REPORTS: 'reports',
} as const;

/** Screens by the first word of the path. Any other word opens the lobby. */
const WEB_ROUTES: Readonly<Record<string, string>> = {
  [LinkPath.GAMES]: ROUTE_NAMES.Lobby,
  [LinkPath.MY_GAMES]: PlatformRoutes.MY_GAMES,
  [LinkPath.OFFERS]: PlatformRoutes.EARN_CASH,
  [LinkPath.ADDCASH]: PlatformRoutes.ADD_CASH,
  [LinkPath.MISSIONS]: PlatformRoutes.MISSIONS,
  [LinkPath.FAQ]: PlatformRoutes.GUIDE,
  [LinkPath.INVITATION]: PlatformRoutes.INVITATION,
  [LinkPath.MY_WALLET]: PlatformRoutes.MY_WALLET,
  [LinkPath.WITHDRAWAL]: PlatformRoutes.WITHDRAW_CASH,
  [LinkPath.MY_PROFILE]: PlatformRoutes.MY_PROFILE,
  [LinkPath.KYC]: PlatformRoutes.KYC_UPDATE,
  [LinkPath.UPDATE_PROFILE]: PlatformRoutes.UPDATE_PROFILE,
  [LinkPath.ADDRESS_VERIFICATION]: PlatformRoutes.ADDRESS_VERIFICATION,
  [LinkPath.LOGIN]: PlatformRoutes.LOGIN,
  [LinkPath.MY_TRANSACTIONS]: PlatformRoutes.ALL_TRANSACTIONS,
  [LinkPath.LEADERBOARD]: ROUTE_NAMES.Leaderboard,
  [LinkPath.LEADERBORAD_RESULT]: ROUTE_NAMES.LeaderboardResult,
  [LinkPath.WALLET_TDS]: PlatformRoutes.TDS_BREAKDOWN,
  [LinkPath.REPORTS]: PlatformRoutes.REPORTS_REDIRECT,
};

export interface LinkRoute {
  path: string;
  route: string;
  params: Record<string, string>;
  /** First word of the path with its query, as in the link. */
  link: string;
}

/**
 * Rejects parameters such as `onLanding` and `headerShown`: screens expect functions and switches
 * there, which a link must not replace. `isFromPokerHeader` would switch off the way back.
 */
const isData = (name: string) => !/^(on|set)[A-Z]|^(headerShown|isFromPokerHeader)$/.test(name);

/** Returns the screen that a link of the app opens, with its parameters. */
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
