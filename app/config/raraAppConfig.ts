import { optional } from '@platform/config/settings';
import { HOST_URL, TERMS_CONDITIONS_URL } from './environment';

const PRO_APP = 'Use your winnings instantly on the Rara Tarvine Pro app.';
const lock = { linkDesc: '', linkText: 'Download now', showLink: false };
const blocked = {
  text: 'Your account has been blocked!',
  points: [
    'You will be logged out due to fair play violations. (TnC)',
    'Please reach out to $SUPPORT$ in case of any queries.',
  ],
};

/**
 * Defaults of the game's own settings. The server can replace each field. Read them with
 * `ConfigUtils.getRaraAppConfig`, which merges both.
 */
export const raraAppConfigDefaults = {
  extraCashEnabled: false,
  tournamentDeeplink: `${HOST_URL}/gamelobby?tab=TWO`,
  promoCardsPosition: 2,
  leaguePromoCardNavToDetails: false,
  pingPongTime: 2000,
  hideJoinVeloCast: true,
  showContestIntroOnLaunch: false,
  /** Has no effect. Use the field with this name in `ostraKycConfig`. */
  initOstraKycOnStart: true,
  /** The map on the search screen shows no players in the states that these two texts contain. */
  restrictedStates: 'Assam Odisha Andhra pradesh Telangana Nagaland Sikkim',
  pointerDisabledStates: 'lakshadweep, andaman and nicobar islands, daman and diu',
  minimizeInstantContestMatchmaking: false,
  ftuInstantMatchIds: [] as number[],
  checkSearchStatusBeforeTakingToLobby: true,
  searchTimeout: {
    instant: { title: "We're sorry your match didn't start", desc: '' },
    pooling: {
      title: "We're sorry, we couldn't find you a match",
      desc: 'Start a new battle now',
    },
  },
  freeAppConfig: {
    cashAppLink: `${HOST_URL}/download`,
    playStoreLink: '',
    tnc: TERMS_CONDITIONS_URL,
    loginBlockModal: { title: 'Login is Locked', desc: PRO_APP, ...lock },
    withdrawBlockModal: {
      title: 'Withdrawal is Locked',
      desc: PRO_APP,
      touranmentDesc: '',
      ...lock,
    },
    tournamentBlockModal: {
      title: '',
      desc: 'Play tournaments on the Rara Tarvine Pro app',
      ...lock,
    },
    missionScreen: {
      emptyMissionsMsg:
        'You dont have any active missions. Play more games to unlock more missions',
      buttonText: 'Play Now',
    },
  },
  emojis: {
    emojisEnabled: false,
    enableAcrossAllTemplates: false,
    ftuxConfig: {
      /**
       * Number of games in which the emoji button is animated to suggest an emoji to new players.
       * Each type of emoji is counted separately.
       */
      emojiWalkthroughRuns: 3,
      diceWalkthroughRuns: 1,
      bannerWalkthroughRuns: 1,
      bannerWalkthroughVisibleTime: 3000,
      introModalRuns: 1,
      primaryThrowableId: 'tw_cannon_default',
      primarySelfMojiId: 'sm_happy',
      stickersEnabled: false,
      '1': optional({
        afterTurnId: { show: true, turnId: 1, emojiId: 'sm_happy' },
        afterSelfGetsKilled: { show: true, emojiId: 'sm_cry' },
        afterSelfHome: { show: true, emojiId: 'st_yesss' },
      }),
      '2': optional({
        afterTurnId: { show: true, turnId: 3, emojiId: 'tw_knife_default' },
        afterOpponentGetsKilled: { show: true, emojiId: 'tw_knife_default' },
        afterOpponentHome: { show: true, emojiId: 'tw_egg_default' },
      }),
      emojiOrder: {
        Emojis: [
          'sm_evil',
          'sm_angry',
          'sm_cry',
          'sm_happy',
          'sm_relief',
          'sm_ouch',
          'sm_shocked',
          'sm_anxious',
        ],
        Throwables: [
          'tw_knife_default',
          'tw_cannon_default',
          'tw_egg_default',
          'tw_flower_default',
          'tw_balloon_default',
          'tw_kudos_default',
        ],
      },
    },
    assetView: {
      id: 'emoji',
      versionId: '1',
      assets: [{ name: 'emoji_asset', extension: 'zip', url: 'app/emoji/assets.zip', type: 4 }],
    },
  },
  contestConfirmationModal: {
    zorvakSubText: 'Join the battle now and win',
    instantTitle: 'You are going to join an Instant Match',
    /** The app adds the maximum duration of the search to the end of this text. */
    instantSubText: 'We will help you find a match in less than ',
    instantMatchAvailableSubText: 'Player is waiting for you to start the game',
  },
  zorvakIntroModal: {
    header: 'RARA ZORVAK',
    points: [
      {
        title: 'Start a challenge at your convenience',
        desc: "We'll invite players like you to join the challenge.",
      },
      {
        title: 'Join an existing challenge',
        desc: "We'll notify you when there's an active challenge!",
      },
    ],
  },
  playFreeToDcModal: {
    header: 'Introducing Free Discount Credit Battles',
    points: [
      { title: 'Play For Free', desc: 'Play the battle for 0 Buy-in' },
      { title: 'Win Discount Credits', desc: 'Use them to play more cash games.' },
    ],
  },
  /**
   * Screens where nothing may interrupt the player (`DEFAULT`), and further screens without update
   * dialogs (`CODEPUSH`) or notifications (`NOTIFS`).
   */
  restrictedRoutes: {
    DEFAULT: optional([
      'Login',
      'OTPVerification',
      'ReferralCode',
      'AppUpdate',
      'immediateinappupdate',
      'GameTable',
      'GameSearch',
      'LeaderboardEndGame',
      'LeaderboardResult',
    ]),
    CODEPUSH: [] as string[],
    NOTIFS: optional(['Leaderboard', 'LeaderboardHowToPlay', 'AddCash', 'AddCashSuccess']),
  },
  fairplayVerification: {
    /** Milliseconds between the result of the game and that of the fair play check. */
    showDelay: 2000,
    /** Milliseconds for which a passed check is shown. */
    verifiedTimeout: 1500,
    mainText: {
      LOADING: 'Analysing all game moves...',
      VIOLATED_HARD: blocked.text,
      VIOLATED_SOFT: blocked.text,
      VERIFIED: 'No Fair play violation found!',
    },
    infoPoints: { VIOLATED_HARD: blocked.points, VIOLATED_SOFT: blocked.points },
  },
  ostraKycConfig: {
    parallelEnabledNew: true,
    parallelEnabled: false,
    modalEnabled: false,
    initOstraKycOnStart: true,
  },
};
