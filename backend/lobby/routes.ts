/*
 * Answers the app's HTTP calls for joining and leaving battles, plus a few small status, hint and
 * chat calls. A route made by `addRoute` runs behind the sign-in check, first looks for a reply
 * queued by a control command, and otherwise computes its own. Joining and leaving go through
 * matchmaking, whose results become a status code in the body. The queue is shared by all players,
 * so a queued reply goes to whoever makes that call next.
 */
import { JOIN_STATUS_CODES } from '@app/protocol/lobby/vocabulary';
import type { Hono } from 'hono';
import type { Account } from '../accounts';
import { onControl } from '../control';
import { accepted } from '../envelope';
import { cumulativeStatusOf } from '../kyc/limits';
import { type Session, signedIn } from '../sessions';
import { avatarRoutes } from './avatars';
import { paidGamesRefusal } from './entryFee';
import { gameListRoutes } from './gameList';
import { endSearch, gameOf, searchOf, startSearch, templateOf } from './matchmaking';
import { findTemplate } from './templates';

/**
 * Result of a join or leave. Refusals travel in `statusCode`, while the HTTP response itself stays
 * at 200.
 */
interface Answer {
  statusCode: number;
  message?: string;
  shouldExit?: boolean;
  data?: { templateId?: string; tournamentId?: string };
}

const TIPS = [
  'A six gives you another turn.',
  'Two of your pawns on one cell are safe.',
  'Catch a pawn and play again.',
  'Nobody is caught on a shield.',
  'A pawn that gets home wins a turn.',
];

/**
 * Replies that the commands `reply` and `joinStatus` have set, by the last part of the path. Each
 * replaces the whole reply to one call, which then has no other effect.
 */
const nextReplies = new Map<string, unknown[]>();

function setNextReply(call: unknown, reply: unknown): void {
  const name = String(call);
  // Replies to one call are used up in the order they were set: after two for "gamehint", the
  // third call gets the normal tips again.
  nextReplies.set(name, [...(nextReplies.get(name) ?? []), reply]);
}

onControl(
  'reply',
  `{call, reply}: sets the whole JSON reply to the next such API call: "battleJoin", "battleLeave", "blockStatus",
"cumulativeBuyInStatus", "gamehint" or "chatbot". Run the command several times for several calls.`,
  ({ call, reply }) => setNextReply(call, reply),
);
onControl(
  'joinStatus',
  '{call, statusCode, message, shouldExit, data}: sets the result of the next "battleJoin" or "battleLeave".',
  ({ call = 'battleJoin', ...result }) => setNextReply(call, accepted(result)),
);

function join(session: Session, templateId: unknown): Answer {
  const { account } = session;
  const template = findTemplate(templateId);
  if (!template) {
    const message = 'This battle is no longer available';
    return { statusCode: JOIN_STATUS_CODES.TEMPLATE_MISMATCH, message };
  }
  // Has to come before `startSearch`, which already takes the fee. Battles without a fee skip this
  // check.
  const refusal = template.fee > 0 && paidGamesRefusal(session);
  if (refusal) {
    return { statusCode: JOIN_STATUS_CODES.ERROR, message: refusal };
  }
  switch (startSearch(account, template)) {
    case 'busy':
      // Names the battle that the player is already in, which may differ from the requested one.
      return {
        statusCode: JOIN_STATUS_CODES.ALREADY_SEARCH_OR_MATCH_RUNNING,
        data: { templateId: String(templateOf(account.userId)?.id) },
      };
    case 'closed':
      return {
        statusCode: JOIN_STATUS_CODES.MATCH_ABANDONED,
        message: 'This contest has not opened yet',
      };
    case 'lowBalance':
      return {
        statusCode: JOIN_STATUS_CODES.LOW_BALANCE,
        message: 'Your balance is too low for this battle',
      };
    case 'noFreeBattles':
      return {
        statusCode: JOIN_STATUS_CODES.ERROR,
        message: 'You have played all free battles of today',
      };
    case 'searching':
      return {
        statusCode: JOIN_STATUS_CODES.SUCCESS,
        data: { templateId: String(template.id) },
      };
  }
}

/**
 * Ends the player's search for this battle. A late request must not end a search for another
 * battle.
 */
function leave({ userId }: Account, templateId: unknown): Answer {
  // Once a game has started, its search is gone and there is nothing left to cancel. A finished
  // game doesn't count here.
  if (gameOf(userId)) {
    return { statusCode: JOIN_STATUS_CODES.ERROR, message: 'Your match has been found already' };
  }
  // The id may arrive as text or as a number. A missing one becomes NaN, which equals no id, so
  // the search goes on.
  if (searchOf(userId)?.template.id === Number(templateId)) {
    endSearch(userId);
  }
  // Also the answer if no search was ended, so a repeated request succeeds too.
  return { statusCode: JOIN_STATUS_CODES.SUCCESS };
}

export function lobbyRoutes(app: Hono): void {
  avatarRoutes(app);
  gameListRoutes(app);

  const addRoute = (
    method: 'GET' | 'POST',
    path: string,
    reply: (account: Account, body: Record<string, unknown>, session: Session) => unknown,
  ) =>
    app.on(method, path, signedIn, async (context) => {
      // The key is the last part of the path, such as "battleLeave". `shift` removes the reply, so
      // it serves a single call.
      const next = nextReplies.get(path.split('/').pop() ?? '')?.shift();
      // A body that isn't valid JSON counts as empty, so the handlers find their fields undefined
      // instead of failing here.
      const body = method === 'POST' ? await context.req.json().catch(() => ({})) : {};
      return context.json(next ?? reply(context.get('account'), body, context.var));
    });

  addRoute('POST', '/api/casual/v3/battleJoin', (_, { id }, session) =>
    accepted(join(session, id)),
  );
  addRoute('POST', '/api/casual/v3/battleLeave', (account, { gameID }) =>
    accepted(leave(account, gameID)),
  );
  // The app expects the next three replies without the envelope (`accepted`) that most others have.
  addRoute('GET', '/api/user/blockStatus', () => ({
    isJoinContestBlocked: false,
    showJoinContestKyc: false,
    showPaymentProof: false,
  }));
  addRoute('GET', '/api/cumulativeBuyInStatus', cumulativeStatusOf);
  addRoute('GET', '/api/gamehint', () => TIPS);
  addRoute('GET', '/api/connect/chatbot', ({ userId }) =>
    accepted({ payload: { token: `chat-${userId}` } }),
  );
}
