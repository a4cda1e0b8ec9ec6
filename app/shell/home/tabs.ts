/*
 * Lists the tabs of the home screen with their texts, icons and header options. The navigator
 * creates its screens from this list, the bottom bar draws its buttons from it, and the link code
 * checks it to tell whether a route is a tab. The free build has the same tabs, but another name
 * for the middle one and some other pictures.
 */
import { lobbyImages, type PictureSource, playstoreImgUrl } from '@app/assets/images';
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { PlatformRoutes } from '@platform/core/routes';

interface TabOptions {
  /**
   * Must be unique: it names the screen, serves as React key and finds the page among the areas'
   * screens.
   */
  route: string;
  /**
   * Needed even if `showLabel` is false, because screen readers read it out.
   */
  label: string;
  headerLabel: string;
  /** False for the middle tab, which has only an icon. */
  showLabel?: boolean;
  defaultIcon: PictureSource;
  activeIcon: PictureSource;
  showWallet?: boolean;
  /** False if the free build's header must not show `ClaimButton`. */
  showWithdraw?: boolean;
  showOnlinePlayerCount?: boolean;
}

const earnCash = IS_FREE_APP ? 'Earn More' : 'Earn Cash';
const rewardIcons = IS_FREE_APP ? playstoreImgUrl : lobbyImages;

/**
 * The order is that on the bar. The first entry opens at the start, because the navigator names no
 * initial route.
 */
export const TABS: readonly TabOptions[] = [
  {
    route: ROUTE_NAMES.Lobby,
    label: 'Home',
    headerLabel: 'Rara Tarvine',
    defaultIcon: lobbyImages.bottomHome,
    activeIcon: lobbyImages.bottomExpHomeActive,
    showWallet: true,
    showOnlinePlayerCount: true,
  },
  {
    route: PlatformRoutes.MY_GAMES,
    label: 'My Games',
    headerLabel: 'My Games',
    defaultIcon: lobbyImages.bottomMyGames,
    activeIcon: lobbyImages.bottomExpMyGamesActive,
    showWallet: true,
  },
  {
    route: PlatformRoutes.EARN_CASH,
    label: earnCash,
    headerLabel: earnCash,
    showLabel: false,
    defaultIcon: rewardIcons.bottomEarnCash,
    activeIcon: rewardIcons.bottomEarnCashActive,
    showWallet: true,
    showWithdraw: false,
  },
  {
    route: PlatformRoutes.INVITATION,
    label: 'Referral',
    headerLabel: 'Referral',
    defaultIcon: lobbyImages.bottomReferral,
    activeIcon: rewardIcons.bottomExpReferralActive,
    showWallet: true,
  },
  {
    route: PlatformRoutes.MY_WALLET,
    label: 'My Wallet',
    headerLabel: 'My Wallet',
    defaultIcon: lobbyImages.bottomMyWallet,
    activeIcon: lobbyImages.bottomExpMyWalletActive,
    // The button would open this tab.
    showWithdraw: false,
  },
];
