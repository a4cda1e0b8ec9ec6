/** Texts of the game's own screens. Blanks at an end join a text to what follows it. */
export const DEFAULT = {
  startTimer: 'Starts in ',
  endTimer: 'Ends in ',
  free: 'FREE',
  playBattles: 'All Battles',
  tableBuyIn: 'Table Buy-in',
  appliedAsDiscount: ' Applied as discount towards',
  discountedBuyIn: 'Discounted Buy-in.',
  dontAskMeAgain: 'Dont ask me again',
  playNow: 'Play Now',
  joinNow: 'Join Now',
  cancel: 'Cancel',
  insufficientBal: 'Insufficient Balance',
  addcashDesc: 'Please add cash to continue with the game.',
  wantToLeave: 'Want to leave the game?',
  opponentWillBeWinner: 'The opponent will be declared the winner.',
  leaveTheGame: 'Leave the game',
  continuePlaying: 'Continue playing',
  remaining: 'Remaining: ',
} as const;

export const LOBBY = {
  keepSearching: 'Keep Searching',
  startSearch: 'Start Searching',
  cancelSearch: 'Are you sure you want to\ncancel the search?',
  addToCalendar: 'Add To My Calendar',
  LowToHigh: 'Buy-in: Low to High',
  HighToLow: 'Buy-in: High to Low',
} as const;

export const MATCH_MAKING = {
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

/** Titles of the table's settings, by page or item. */
export const SETTINGS_HEADER_TEXT = {
  EMPTY: '',
  SETTING_CONTAINER: 'Settings',
  REPORT_ISSUE: 'Report Issue',
  SECURITY: 'Security',
  RNG_CERTIFICATE: 'RNG Certificate',
  SOUND: 'Sound',
  VIBRATE: 'Vibrate',
} as const;
