import { HOST_URL, S3_URL } from './environment';

const gradient = {
  background: ['rgba(81, 28, 139, 1)', 'rgba(45, 14, 80, 1)'],
  button: ['rgba(1, 201, 129, 1)', 'rgba(0, 156, 77, 1)'],
};

const CLAIM = {
  title: 'Claim your winnings by upgrading to pro app',
  description: 'Move to pro app to experience more tables and great rewards',
};

function banner(
  placement: string,
  comingFrom: string,
  { title, description }: { title: string; description: string } = CLAIM,
) {
  return {
    adHeader: 'Advertisement',
    image: `${S3_URL}app/upgrade/${placement}.webp`,
    title,
    description,
    bgGradientColor: gradient.background,
    borderColor: 'rgba(117, 67, 174, 1)',
    showButton: true,
    buttonGradientColor: gradient.button,
    buttonCtaText: 'Upgrade Now',
    buttonCtaRedirect: `${HOST_URL}/download/${placement}`,
    closeButtonColor: 'rgba(255, 255, 255, 1)',
    comingFrom,
    showPopup: false,
  };
}

/**
 * Texts for a free battle without games left today: for this player, or for all players together.
 * Not used at the moment.
 */
const freeTemplateText = {
  dailyLimitReached: {
    primary: 'Daily limit reached',
    secondary: 'Come back tomorrow to play for free',
  },
  globalLimitReached: {
    primary: 'Free battles are over for today',
    secondary: 'Play a cash battle or come back tomorrow',
  },
};

/** Settings of a banner in the server's file, where any field can be missing. */
export type AdvertisementBanner = Subset<ReturnType<typeof banner>>;

/**
 * Default settings. The file "app/appConfig.json" on the server can replace each field. Read them
 * with `appSetting`, which merges both.
 */
export const APP_CONFIG = {
  webSiteAppData: {},
  iosAppData: {},
  common: {
    /**
     * All times are in milliseconds, except for the two countdowns (`…Timer`), which are in
     * seconds.
     */
    gameLobby: {
      /** A connection that isn't open after this time is replaced. */
      socketAutoReconnInterval: 5000,
      pingDuration: 1500,
      pingThreshold: 600,
      maxConsecutivePingMisses: 2,
      /**
       * After this many pings without a reply, the app also requests the current state with each
       * ping.
       */
      allowedConsecutivePingMisses: 1,
      joinApiPingThreshold: 1500,
      beforeJoinApiRetryCount: 1,
      beforeJoinApiReconnTimer: 20,
      afterJoinApiReconnTimer: 15,
      hideReconnectingModalInterval: 1000,
      /** The server may send this setting, but the app doesn't use it. */
      freeBattleExpiredNewUiEnable: true,
    },
    gameTable: {
      socketAutoReconnInterval: 5000,
      pingDuration: 1500,
      pingThreshold: 600,
      maxConsecutivePingMisses: 2,
      allowedConsecutivePingMisses: 1,
      uploadLogs: true,
      enableSyncDeviceStats: false,
      showNoInternetToastInterval: 3000,
      hideWeakInternetTimeInterval: 1500,
      hideInternetIsBackTimeInterval: 1500,
      networkToast: {
        weakInternet: 'Weak internet. Please connect to a better network.',
        internetIsBack: "You're back online. Continue playing now.",
        noInternet: 'No Network! Please connect to internet.',
        appStateReconn: 'Syncing with game.',
      },
      tipsShownLimit: 3,
      rematchingDelayInSec: 5,
      useNewUpsell: true,
      /** The server may send this setting, but the app doesn't use it. */
      showTournamentUpsell: true,
      /** The server may send this setting, but the app doesn't use it. */
      showTurnTimerText: false,
      showGameTableNoInternetModal: true,
      showMatchCancelledModal: true,
      /** If the server's file has 0 here, this default is used. */
      showEndGameScreenDelay: 1000,
    },
  },
  cashAppData: {
    gameLobby: {
      /** With fewer players online, the lobby shows this number and a plus sign instead. */
      onlineCountThreshold: 500,
      freeTemplateText,
    },
  },
  freeAppData: {
    gameLobby: { freeTemplateText },
    allTxnSreen: { txnListScreenHeader: 'Reward History' },
    wallet: {
      lobbyButton: 'Claim now!',
      pageHeader: 'Claim Rewards',
      balanceType: 'Rewards',
      claimBalanceCta: 'Claim Now',
      txnListCta: 'View History',
      modalTitle: 'What are Rewards?',
      modalDescription:
        'All your rewards will be shown here. You can use your rewards to play any battle on the pro app',
    },
    advertisementData: {
      tournamentLobbyBannerContainer: {
        ...banner('lobbybanner', 'TournamentLobby', {
          title: 'Play tournaments and Win more',
          description: 'Upgrade the app for free and win great rewards',
        }),
        /** Maximum number of times per day. */
        adShownMaxCount: 5,
      },
      claimNowFromLobbyBannerContainer: { ...banner('lobbybanner', 'LobbyHeader'), showAd: false },
      claimNowFromWalletBannerContainer: banner('wallet', 'Wallet'),
      referralBannerContainer: banner('ReferralPS', 'EarnMore'),
      gameEndBannerContainer: {
        ...banner('endgame', 'GameEnd'),
        /**
         * This default has no effect. Only the server's file can enable advertisements after a
         * game.
         */
        bannerToBeShownInEndGameScreen: true,
        /** Seconds between the result and the advertisement. */
        adShownTimer: 0.5,
        adShownMaxCount: 6,
      },
      getAppButton: {
        buttonCtaRedirect: `${HOST_URL}/download/lobbybanner`,
        /** 1: the button opens `buttonCtaRedirect`. 2: it shows the advertisement of the wallet. */
        actionType: 2,
      },
    },
  },
};

type Subset<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Subset<Value[Key]> | null }
    : Value;

/** Content of the server's file. Any field of `APP_CONFIG` can be missing. */
export type AppConfigFile = Subset<typeof APP_CONFIG>;
