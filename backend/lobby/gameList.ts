/*
 * Answers two binary API calls: one for the lobby's list of battles, one for the battles offered
 * next. Both pass through one handler, which checks the session, decodes the envelope and the
 * message inside it, and wraps what the callback encodes in a reply. Both build their tiles with
 * the same function, which adds the asking player's price and remaining free battles to the
 * template. The controls leave their settings in module variables for later requests: a prepared
 * header or broken reply is used up by one request, while extra tiles and the withdrawal setting
 * stay until they are changed.
 */
import {
  type BattleTile,
  httpSchema,
  type QRLResponseHeader,
} from '@app/protocol/lobby/httpSchema';
import {
  BATTLE_TYPE,
  UPSELL_EVENT_TYPE,
  USER_COHORT,
  WALLET_TYPE,
} from '@app/protocol/lobby/vocabulary';
import { createCodec, type Draft, type MessageName, type RecordOf } from '@device/network/protobuf';
import type { Context, Hono } from 'hono';
import type { Account } from '../accounts';
import { isIntroductionDue, onLobbyOpened } from '../announcements';
import { now } from '../clock';
import { onControl } from '../control';
import { sessionOf } from '../sessions';
import { rupees, transactionsOf } from '../wallet';
import { contestDetails, waitingText } from './contestMessages';
import { introductionSetting, searchTimes } from './contests';
import { priceFor } from './entryFee';
import { freeBattlesLeft } from './freeBattles';
import { needsEverybody, rewardType, type Template, templatesFor, totalPrize } from './templates';

const codec = createCodec(httpSchema);
const UPSELL_TILES = 3;
const CASH = 1;
const TOP_RIGHT = 2;

let extraTiles: Draft<BattleTile>[] = [];
onControl(
  'battles',
  '{extra}: adds battles to the end of the lobby’s list, as an array of `BattleTile` objects.',
  ({ extra }) => {
    // Replaces the whole list, so a call without `extra` removes the tiles added before.
    extraTiles = (extra ?? []) as Draft<BattleTile>[];
  },
);

let nextHeader: Draft<QRLResponseHeader> | undefined;
let isNextBroken = false;
onControl(
  'binaryReply',
  `{header, broken}: the next list of battles has this header, such as {isError: true}, or with
{broken: true} a content that can't be decoded.`,
  ({ header, broken }) => {
    nextHeader = header as Draft<QRLResponseHeader> | undefined;
    isNextBroken = broken === true;
  },
);

/**
 * undefined leaves the decision to the rule in `mayWithdraw`, while true and false override it.
 */
let firstWithdrawalAllowed: boolean | undefined;
onControl(
  'firstWithdrawal',
  `{allowed}: whether the app offers a withdrawal of the winnings after a game. Without {allowed} it does so
after a won game, until the player has withdrawn money once.`,
  ({ allowed }) => {
    firstWithdrawalAllowed = typeof allowed === 'boolean' ? allowed : undefined;
  },
);

function tileOf(template: Template, { userId }: Account): Draft<BattleTile> {
  const { fee, bonusAllowed, players, prizes, currency, tag } = template;
  // These two amounts are in paisa and need `rupees` below. The fee and prizes of the template are
  // in rupees already.
  const { credits, missing } = priceFor(template, userId);
  return {
    battleID: template.id,
    gameID: template.gameId,
    numberOfPlayers: players,
    participants: players,
    winnerCount: Math.max(1, prizes.length),
    winnerPrizeType: CASH,
    winnerPrizeAmount: totalPrize(template),
    battleRewardType: rewardType(template),
    entryType: CASH,
    entryValue: fee,
    bonusAllowed,
    ...((template.creditsAllowed || template.takesCredits) && {
      walletType: WALLET_TYPE.DISCOUNT_CREDITS,
      walletApplied: rupees(credits),
      showCurrencyUsageModal: !template.takesCredits,
    }),
    isInsufficientFund: missing > 0,
    addCashRequired: rupees(missing),
    currentTime: String(now()),
    allUsersRequiredToStart: needsEverybody(template),
    prizeBreakup: [
      {
        players,
        prizeBreakupTile: prizes.map((prize, index) => ({
          rank: index + 1,
          prize:
            currency === 'cash'
              ? `₹${prize.toLocaleString('en-IN')} Cash`
              : `${prize.toLocaleString('en-IN')} Credits`,
        })),
      },
    ],
    tags: tag
      ? [{ type: TOP_RIGHT, name: tag, bgColor: '#6D2AB6', textColor: '#FFFFFF', textSize: 11 }]
      : [],
    ...(fee === 0 && { freeBattlesRemaining: freeBattlesLeft(userId), showGamesLeftCount: true }),
    ...(template.contest && contestFields(template, userId)),
  };
}

function contestFields(template: Template, userId: number): Draft<BattleTile> {
  // Splits off `playerCount`, so that the tile gets only the other contest details.
  const { playerCount: _, ...contest } = contestDetails(template, userId);
  // The timeout is in seconds and rounded up, so that it doesn't fall before the end of the
  // search: 74,200 ms become 75. For `showIntro`, a setting of false counts as a decision, and
  // only null falls through to `isIntroductionDue`.
  return {
    battleType: BATTLE_TYPE.CONTEST,
    contestDetails: contest,
    searchTimeout: Math.ceil(searchTimes(template).longest / 1000),
    showIntro: introductionSetting() ?? isIntroductionDue(userId, template.contest),
    ...(template.contest === 'instant' && { templateUpdate: waitingText(template) }),
  };
}

/**
 * Returns up to three battles that the app offers next, for example after a game. Left out are the
 * battle that the player has just joined, contests, because they have announcements of their own,
 * and in the paid build free battles.
 */
function upsellTiles(
  account: Account,
  { templateId, upsellEventType }: RecordOf<typeof httpSchema, 'QX.ProtocolMessage.UpsellRequest'>,
  templates: readonly Template[],
): Draft<BattleTile>[] {
  // Only the result screen shows these battles as cards. Elsewhere the app shows little more than the
  // fee, so battles with the same fee would look alike.
  const hasCards = upsellEventType === UPSELL_EVENT_TYPE.GAME_END;
  // Each filter works on the list that the one before has left. The last one compares neighbours
  // only: fees of 10, 10 and 25 become 10 and 25, but 10, 25 and 10 stay as they are. The cut to
  // three comes after the filters, so that battles left out don't take up places.
  return templates
    .filter(({ id, contest }) => String(id) !== templateId && !contest)
    .filter(
      ({ fee, currency }) =>
        fee > 0 || (currency !== 'cash' && freeBattlesLeft(account.userId) > 0),
    )
    .filter(({ fee }, index, all) => hasCards || all[index - 1]?.fee !== fee)
    .slice(0, UPSELL_TILES)
    .map((template, index) => ({
      ...tileOf(template, account),
      upsellText: upsellText(template),
      upsellType: index === 0 ? 'GREEN' : 'OPAQUE',
    }));
}

function upsellText({ fee, takesCredits }: Template): string {
  if (fee === 0) {
    return 'Play a free battle';
  }
  return takesCredits ? `Play for ${fee} credits` : `Play ₹${fee} battle`;
}

const templatesOfApp = (context: Context) => templatesFor(context.req.header('App-Type'));

/**
 * Handles an API call with Protocol Buffers in the request and the reply. `write` encodes the
 * reply's content.
 */
async function handleBinaryRequest<Name extends MessageName<typeof httpSchema>>(
  context: Context,
  name: Name,
  write: (request: RecordOf<typeof httpSchema, Name>, account: Account) => Uint8Array,
): Promise<Response> {
  // Errors also go out with HTTP status 200. Only the header inside the message tells them apart.
  const reply = (resHeader: Draft<QRLResponseHeader>, eventSpecificData?: Uint8Array) => {
    const bytes = codec.encode('QX.ProtocolMessage.QRLMessage', { resHeader, eventSpecificData });
    return context.body(new Uint8Array(bytes), 200, { 'Content-Type': 'application/octet-stream' });
  };
  const session = sessionOf(context);
  // Checked before the prepared header, so that a request without a session doesn't use it up.
  if (!session) {
    const error = 'Please sign in again';
    return reply({ isError: true, error, errorsData: [{ code: 401, message: error }] });
  }
  // Cleared before the reply, so that just one request gets it. The body of that request isn't
  // read, and `write` doesn't run.
  if (nextHeader) {
    const header = nextHeader;
    nextHeader = undefined;
    return reply(header);
  }
  let request: RecordOf<typeof httpSchema, Name>;
  // Decodes the envelope first, then its content as the message called `name`. `write` stays
  // outside the try block, so that an error in it isn't reported as an unreadable request.
  try {
    const body = new Uint8Array(await context.req.arrayBuffer());
    const { eventSpecificData } = codec.decode('QX.ProtocolMessage.QRLMessage', body);
    request = codec.decode(name, eventSpecificData);
  } catch {
    return reply({ isError: true, error: 'The request can’t be read' });
  }
  const payload = write(request, session.account);
  // Cuts three bytes off the encoded content but leaves the header whole, so the envelope can
  // still be decoded. Requests that were answered further up leave the flag set for a later one.
  if (isNextBroken) {
    isNextBroken = false;
    return reply({ isError: false }, payload.slice(0, -3));
  }
  return reply({ isError: false }, payload);
}

/**
 * The setting wins if there is one, even if it is false. Otherwise a win of 0 or a single earlier
 * withdrawal is enough for a no.
 */
function mayWithdraw({ userId }: Account, winAmount: number): boolean {
  const hasWithdrawn = transactionsOf(userId).some(({ reason }) => reason === 'withdrawal');
  return firstWithdrawalAllowed ?? (winAmount > 0 && !hasWithdrawn);
}

export function gameListRoutes(app: Hono): void {
  app.post('/api/allgames/v2/gamedetails', (context) =>
    handleBinaryRequest(context, 'QX.ProtocolMessage.GameSelectRequest', (request, account) => {
      const templates = templatesOfApp(context);
      onLobbyOpened(account.userId, templates);
      // The reply repeats the fields of the request. An extra tile is spread after `currentTime`,
      // so it can bring a time of its own.
      return codec.encode('QX.ProtocolMessage.GameSelectResponse', {
        ...request,
        battleTileList: [
          ...templates.map((template) => tileOf(template, account)),
          ...extraTiles.map((tile) => ({ currentTime: String(now()), ...tile })),
        ],
        userCohort: USER_COHORT.OLD,
      });
    }),
  );
  app.post('/api/v1/battleUpsell', (context) =>
    handleBinaryRequest(context, 'QX.ProtocolMessage.UpsellRequest', (request, account) =>
      codec.encode('QX.ProtocolMessage.UpsellResponse', {
        battleTileList: upsellTiles(account, request, templatesOfApp(context)),
        firstWithdrawalAllowed: mayWithdraw(account, request.winAmount),
        userCohort: USER_COHORT.OLD,
      }),
    ),
  );
}
