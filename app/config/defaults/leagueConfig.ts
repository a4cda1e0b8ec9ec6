/*
 * Supplies the default rules, dialog texts, delays and sharing message for the league. Two small
 * helpers turn strings into typed pieces, the pieces are grouped into sections, and the finished
 * sections go into the exported object unchanged. The environment values are read once, while the
 * module loads, so the share text and the image addresses are fixed from then on. The exported
 * type is derived from the object, so the two can't drift apart.
 */
import { optional } from '@platform/config/settings';
import { IS_FREE_APP, S3_URL } from '../environment';

/**
 * Returns a list with one piece, because an entry of `terms` is itself a list: `text('A')` gives
 * `[{ type: 'TEXT', content: 'A' }]`.
 */
const text = (content: string) => [{ type: 'TEXT', content }];
/**
 * Has the same shape as `text`, so both can be mixed in one `terms` list. In the FAQ a question
 * and its answer are two neighbouring `text` entries linked only by their order, so move them
 * together.
 */
const bullet = (content: string) => [{ type: 'BULLET', content }];

/** Words in square brackets are highlighted. */
const rulesAndTerms = [
  {
    sectionHeading: 'General Rules',
    terms: [
      bullet('One Buy-in gives you [several one-to-one games] in the league.'),
      bullet('Play them at any time [while the league is live].'),
      bullet('Only your [top-scoring game] counts towards your rank.'),
      bullet('You can re-join for a fresh set of games as long as seats are left.'),
      bullet('A win adds [50 points] to the score of that game.'),
      bullet(
        'If you leave a game, or miss too many turns, it keeps its score less [10 points]. Some leagues [cancel another of your games] instead; see Entry & Games.',
      ),
      bullet('If your opponent leaves, you may keep the score or play that game again for free.'),
    ],
  },
  {
    sectionHeading: 'Ranks and prize distribution',
    terms: [
      text('Ranks are final once the league has ended and all its running games are over.'),
      bullet('Of two equal scores, the one that was [reached first] gets the better rank.'),
      bullet('Prizes of a league that is not guaranteed are revised to the [seats filled].'),
      bullet('A league that is cancelled refunds [every Buy-in in full].'),
    ],
  },
  {
    sectionHeading: 'FAQ',
    terms: [
      text('[I scored 80, 120 and 95. What is my score?]'),
      text('120, the best of your games.'),
      text('[What happens to games that I did not play?]'),
      text('They lapse when the league ends, and your best game so far decides your rank.'),
    ],
  },
];

/**
 * `S3_URL` has to end with a slash, because the paths are joined to it without one. In the share
 * message, the space after "real winnings" belongs to the optional part: the result is "[amount]
 * playing on" in the free build and "[amount] real winnings playing on" otherwise, with single
 * spaces in both.
 */
export const leagueDefaults = {
  showJoinedInfoModal: true,
  /** All times in this object are in milliseconds. */
  tournamentListPollingInterval: 10_000,
  endGameHistoryApiDelay: 5000,
  /**
   * After this time the end-of-game screen requests the new ranks, if the server hasn't sent them.
   */
  leaderboardEndGameRanksTimeout: 5000,
  liveEndsInCountdownPercentage: 50,
  leaderboardEntriesPerCall: 30,
  /** Number of the player's own ranks that are visible before the list is expanded. */
  visibleUserEntries: 2,
  timeout: { getLeaderboardGamesResult: 10_000 },
  prizeDetails: {
    nonGuaranteedText: 'The prizes would be revised based on the seats filled in the league',
    revisedText: 'The prizes have been revised based on the seats filled in the league',
  },
  rejoinModal: {
    titleText: 'Re-join League',
    bodyText: 'Increase your winning chances with one more entry into the leaderboard',
    winningZoneMsg: 'You’re in winning zone',
  },
  joinedModal: optional({
    titleText: 'You have\njoined the League',
    tipText: 'Your top-scoring game decides your leaderboard rank',
  }),
  tournamentCard: { winningZoneTagText: 'You’re in winning zone', wonPrefixText: 'You have won ' },
  userWonShare: {
    title: 'Hey, I won [amount]',
    // The free build has no cash.
    message: `Hey, I won [amount] ${IS_FREE_APP ? '' : 'real winnings '}playing on Rara Tarvine League.\nJoin me now on [referralLink]`,
  },
  leaderboardEndedModal: {
    title: 'Sorry! League has\nended.',
    tip: 'League  Buy-in will be refunded',
  },
  searchTimeoutModal: { title: 'Sorry! Could not find a match' },
  opponentForfeitModal: {
    title: 'Oops! Your opponent has\nleft the game',
    desc: 'No worries! Your next game is on us.\nPlay again for free.',
  },
  leaderboardFtux: optional({
    title1: 'Introducing',
    title2: 'Rara Tarvine League',
    title3: 'League',
    showVideos: { WHAT_IS_VDL: true, VDL_HOW_TO_PLAY: true },
    features: [
      { imageUrl: `${S3_URL}app/league/turns.webp`, title: 'fixed turns', text: 'mein game khele' },
      { imageUrl: `${S3_URL}app/league/entry.webp`, title: '1 Entry pe', text: 'multiple games' },
      { imageUrl: `${S3_URL}app/league/win.webp`, title: 'Zyada Jeetien', text: 'kam paiso mein' },
    ],
  }),
  rulesAndTerms,
  userGratificationEmoji: { WIN: 'sm_happy', LOOSE: 'sm_ouch' },
};
/**
 * Follows each key that is added, renamed or removed above. The object isn't declared `as const`,
 * so values have general types: `visibleUserEntries` is a `number`, not the literal 2, and another
 * number can take its place.
 */
export type LeagueConfig = typeof leagueDefaults;
