/**
 * Texts of the game's own screens. A space at the start or end of a text separates it from a value
 * beside it. Most texts in `DEFAULT` and `LOBBY` are not on any screen, so check this before you
 * change one.
 */

import { rupeeSymbol } from '@platform/core/constants';

/**
 * Some entries are only part of a sentence. With 3 in front, `freeBattlesLimited` reads "3 Free
 * Battles left today", while `freeBattleLimited` already contains its number and stands alone.
 * `allBattles` and `playBattles` hold the same words but are separate entries, so a new wording
 * has to be entered in both. The `\n` in `gameCancelledAsPenalty` is a line break within the text.
 * `as const` makes the fields read-only for the compiler and gives each its exact text as type,
 * but doesn't freeze the object at run time.
 */
export const DEFAULT = {
  cancel: 'Cancel',
  winners: 'Winners',
  pageName: 'Rara Tarvine',
  cashBattles: 'Cash Battles',
  allBattles: 'All Battles',
  howToPlay: 'How To Play',
  rulesofGame: 'Rules of the Game',
  win: 'Win',
  online: ' Online',
  perBattle: 'Per Battle',
  prizePool: 'Prize Pool',
  free: 'FREE',
  play: 'Play',
  playForFree: 'Play for Free',
  freeContest: 'Free Contest',
  winnerTakesAll: 'Winner takes it all',
  learnFree: 'Learn for Free',
  freeBattle: 'Free Battle',
  freeBattleLimited: '1 Free Battle left today',
  freeBattlesLimited: ' Free Battles left today',
  freeBattleExceeded: 'You have played all Free Battles of today',
  join: 'Join',
  close: 'Close',
  matchingBattles: 'Matching Battles',
  battleFeeRefund: 'Your Buy-in will be refunded',
  Games: 'Games',
  Tournament: 'Tournament',
  Leagues: 'Leagues',
  Tournaments: 'Tournaments',
  CasualTournaments: 'Casual Tournaments',
  Practice: 'Practice',
  winner: 'Winner',
  Bonus: 'Bonus',
  player: 'Player',
  players: 'Players',
  addCash: 'Add Cash',
  insufficientBal: 'Insufficient Balance',
  addcashDesc: 'Please add cash to continue with the game.',
  startTimer: 'Starts in ',
  notify: 'Notify Me',
  endTimer: 'Ends in ',
  freePractice: 'Free Practice',
  availableTonight: 'Available Tonight',
  wantToLeave: 'Want to leave the game?',
  opponentWillBeWinner: 'The opponent will be declared the winner.',
  youLostDueToInactivity: 'You lost the game due to inactivity.',
  opponentAutoForfeitLabel: 'Your opponent lost the game due to inactivity.',
  opponentForfeitLabel: 'Your opponent has left the game.',
  endGameModalButtonText: 'Back to Lobby',
  okay: 'Okay',
  inactive: 'Inactive',
  remaining: 'Remaining: ',
  continuePlaying: 'Continue playing',
  leaveTheGame: 'Leave the game',
  gameCancelledAsPenalty: 'If you leave, [One game]\nwill be cancelled as penalty',
  clickHere: 'Click here',
  playNow: 'Play Now',
  tableBuyIn: 'Table Buy-in',
  appliedAsDiscount: ' Applied as discount towards',
  discountedBuyIn: 'Discounted Buy-in.',
  dontAskMeAgain: 'Dont ask me again',
  freeDCbattle: 'Free Discount Credit Battle',
  noFreeDCbattleLeft: 'No Free Discount Credit Battle left today',
  joinNow: 'Join Now',
  noNetwork: 'No Network! Please connect to internet.',
  internetIsBack: "You're back online. Continue playing now.",
  weakInternet: 'Weak internet. Please connect to a better network.',
  appStateReconn: 'Syncing with game.',
  playBattles: 'All Battles',
  withdrawWinningsNow: 'Withdraw your winnings now',
} as const;

/**
 * `waitForSearch` and `respondIn` end in a colon and a space because a value follows them: with
 * 12, the first reads "Matching : 12". The `\n` in `searchAgain` and `cancelSearch` sets a line
 * break at a fixed place, so a longer wording may need it elsewhere. Some texts have a curly
 * apostrophe and others a straight one, which matters to code or tests that compare them letter by
 * letter.
 */
export const LOBBY = {
  keepSearching: 'Keep Searching',
  startSearch: 'Start Searching',
  searchTimeout: 'Couldn’t find an opponent',
  searchAgain: 'Search again to find new opponent\nand start playing.',
  cancelSearch: 'Are you sure you want to\ncancel the search?',
  searchForOtherOpponent: 'Searching for other Opponent',
  searchForPlayer: 'Searching for a Player',
  matchedSuccessfully: 'Match Found!',
  loadingGame: 'Loading Game',
  joinGame: 'Join the Game',
  opponentJoin: 'Waiting for opponent to join',
  findAnotherPlayer: 'Find another player',
  startPlaying: 'Start Playing!',
  searching: 'Searching',
  waitForSearch: 'Matching : ',
  paymentSplit: 'In case of a tie, the payment is split equally.',
  mantainConnection: 'Ensure a stable internet connection to avoid disqualification in the game.',
  unstableConnection: 'An unstable connection can lead to disqualification',
  dontShowAgain: "Don't show this again",
  addToCalendar: 'Add To My Calendar',
  addReminder: 'Added Reminder',
  None: 'None',
  LowToHigh: 'Buy-in: Low to High',
  HighToLow: 'Buy-in: High to Low',
  rejoinGame: 'The game is still going on. Do you want to resume it?',
  respondIn: 'Respond in : ',
  addMoneyToPlay: 'Add Money to Play',
  buyIn: 'Buy-In',
  usableCashBonus: 'Usable Cash Bonus',
  playCashAvailale: 'Play cash available',
  remindMe: 'Remind Me',
} as const;

/**
 * `searching`, `timeOut` and `calledOff` have the same shape, a title and a description, so one
 * view can show any of them. `tips` is a plain string beside them and has to be left out when code
 * goes through the states. Two descriptions make statements about money: the Buy-in is lost if the
 * app is closed after a match, and nothing is charged if nobody was found. Change them together
 * with the rules for charging. The texts in `searchTimeout` of `raraAppConfigDefaults` are
 * separate and don't follow a change here.
 */
export const MATCH_MAKING = {
  tips: 'GAME PLAY TIPS',
  searching: {
    title: 'Matching...',
    desc: 'You’ll lose the Buy-in if you close the app once match is found',
  },
  timeOut: {
    title: 'Uh oh! No players found.',
    desc: 'We’re sorry your game didn’t start! Please try again.',
  },
  calledOff: {
    title: 'This search has ended.',
    desc: 'Nobody was found, so nothing is charged.',
  },
} as const;

/**
 * Both texts are complete and need no value beside them.
 */
export const GAME_TABLE = { safeZone: 'Safe Zone', poorInternetModal: 'Reconnecting...' } as const;

/** Headlines of a game's result, by `BATTLE_RESULT_TYPE`. Not used at the moment. */
export const GAME_END_TEXT = {
  1: 'YAY! CONGRATULATIONS, YOU WON!',
  2: 'WELL PLAYED',
  3: 'IT WAS A TIE',
  5: 'MATCH CANCELLED',
  6: 'YOU LOST',
} as const;

/** Titles of the pages and items in the settings of the game table. */
export const SETTINGS_HEADER_TEXT = {
  EMPTY: '',
  SETTING_CONTAINER: 'Settings',
  REPORT_ISSUE: 'Report Issue',
  SECURITY: 'Security',
  RNG_CERTIFICATE: 'RNG Certificate',
  SOUND: 'Sound',
  VIBRATE: 'Vibrate',
} as const;

/**
 * `RUPEE` takes its value from the platform's constant, so a change there also applies here. `DC`
 * is a plain lowercase text: placed directly before an amount of 50, it gives "dc50".
 */
export const CURRENCIES = { RUPEE: rupeeSymbol, DC: 'dc' } as const;

/** Keys of downloaded assets in the redux store. */
export const ASSET_VIEW_ID = { EMOJI: 'EMOJI' } as const;
