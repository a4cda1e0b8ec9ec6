/*
 * Handles sign-in by a code sent to a phone number, the session check, sign-out and the blocking
 * of accounts. The app exchanges a nonce for a proof, spends the proof on a code, and spends the
 * code on a session. Blocks are checked both before a code is created and before a session is
 * opened. The rules for codes and sessions live in other modules, and the handlers here turn their
 * results into replies.
 */
import type { Context, Hono } from 'hono';
import { type Account, findAccountByMobile, openAccount } from './accounts';
import { countAppStart } from './announcements';
import { isNone, onControl } from './control';
import { accepted, refuse, refused } from './envelope';
import { registerPushToken } from './externalServices';
import { avatarOf } from './lobby/avatars';
import {
  type CodeCheckResult,
  checkCode,
  createCode,
  giveNonce,
  pendingCode,
  redeemProof,
} from './oneTimePasswords';
import { acceptInvitation } from './referral/invitations';
import { openSampleAccount, SAMPLE_ACCOUNT_NUMBER } from './sampleAccount';
import {
  blockStatusOf,
  closeSession,
  closeSessionsOf,
  hasUsedSession,
  openSession,
  sessionOf,
  signedIn,
} from './sessions';

/** For these two error codes the app opens a dialog. For all others it only shows the message. */
const LOCKED = {
  code: 103,
  message: 'Your login is locked. Please write to support@raratarvine.example.',
};
const DELETED = {
  code: 104,
  message: 'This account was deleted and can no longer sign in to this app.',
};
const REFUSED = 400;
/** The app treats this code as the end of its session. */
const UNAUTHORIZED = 401;

/**
 * The type demands a text for each result but "good", so a new kind of result doesn't compile
 * until it has one here.
 */
const REASONS: Record<Exclude<CodeCheckResult, 'good'>, string> = {
  wrong: 'Wrong code. Check the SMS and try again.',
  tooMany: 'Too many wrong codes. Please ask for a new one.',
  expired: 'This code is no longer valid. Please ask for a new one.',
};

export function authRoutes(app: Hono): void {
  app.get('/api/auth/token', (context) => context.json(accepted(giveNonce())));
  app.post('/api/auth/v4/getOTP', sendCode);
  app.post('/api/auth/validateOTP', signInByCode);
  app.post('/api/auth/trueCaller', (context) =>
    refuse(context, { code: REFUSED, message: 'One-tap sign-in is not available.' }),
  );
  app.get('/api/user/session', (context) => {
    const session = sessionOf(context);
    if (session) {
      // Each successful session check counts as a launch of the app, which moves the schedule of
      // announcements forward.
      countAppStart(session.account.userId);
    }
    return context.json(
      session
        ? accepted({ loggedInUserId: session.account.userId, ...userFlags(session) })
        : refused({ code: UNAUTHORIZED, message: 'Please sign in again' }),
    );
  });
  app.post('/api/auth/logout', (context) => {
    const session = sessionOf(context);
    if (session) {
      closeSession(session.sid);
    }
    // Signing out without an open session also succeeds, so the app can repeat the request.
    return context.json(accepted());
  });
  app.post('/api/user/installedApk', signedIn, (context) => context.json(accepted()));
  app.post('/api/auth/fraudDataDump', signedIn, (context) => context.json(accepted()));
}

onControl(
  'code',
  '{mobile}: returns the sign-in code in the last SMS to this number.',
  ({ mobile }) => {
    const code = pendingCode(String(mobile));
    if (!code) {
      throw new Error(`No unused code for ${mobile}`);
    }
    return code;
  },
);
onControl(
  'block',
  '{mobile, as}: signs the player out and makes the account "locked" or "deleted". Without {as} it is unblocked.',
  ({ mobile, as }) => {
    // Checked before anything changes, so a mistyped status neither opens an account nor ends a
    // session.
    if (!isNone(as) && as !== 'locked' && as !== 'deleted') {
      throw new Error(`Unknown block status: ${as}`);
    }
    // Opens the account if necessary, so a number can be blocked before its first sign-in.
    const account = findAccountByMobile(String(mobile)) ?? openAccount(String(mobile));
    account.blocked = as ?? undefined;
    // Resets the deletion in the free build too. Otherwise unblocking would leave the player shut
    // out there.
    account.isDeletedInFreeBuild = false;
    closeSessionsOf(account.userId);
  },
);

async function sendCode(context: Context) {
  const { mobile = '', authToken = '', verificationChannel } = await readFields(context);
  // Exactly ten digits, without country code or spaces. This check comes first, so a mistyped
  // number doesn't use up the proof.
  if (!/^\d{10}$/.test(mobile) || verificationChannel !== '2') {
    return refuse(context, { code: REFUSED, message: 'Enter a valid mobile number' });
  }
  // A proof works once. It is spent even if the request is refused further down, so the next
  // attempt needs a new nonce.
  if (!redeemProof(authToken)) {
    return refuse(context, { code: REFUSED, message: 'Please update the app and try again.' });
  }
  const blocked = blockOf(findAccountByMobile(mobile), context);
  if (blocked) {
    return refuse(context, blocked);
  }
  const code = createCode(mobile);
  if (!code) {
    const message = 'Too many codes for this number. Please wait ten minutes.';
    return refuse(context, { code: REFUSED, message });
  }
  console.log(`SMS to ${mobile}: ${code} is your code for Rara Tarvine.`);
  return context.json(accepted());
}

async function signInByCode(context: Context) {
  const { phone = '', otp = '', device_id = '', inviteCode = '' } = await readFields(context);
  const result = checkCode(phone, otp);
  if (result !== 'good') {
    return refuse(context, { code: REFUSED, message: REASONS[result] });
  }
  // The account may have been blocked after the SMS was sent, so a correct code alone is not
  // enough.
  const known = findAccountByMobile(phone);
  const blocked = blockOf(known, context);
  if (blocked) {
    return refuse(context, blocked);
  }
  // A known account still counts as new until one of its sessions has been used, because the reply
  // to the first sign-in may have been lost. An unknown number is new unless it is the one of the
  // sample account.
  const isNew = known ? !hasUsedSession(known) : phone !== SAMPLE_ACCOUNT_NUMBER;
  const account = known ?? (isNew ? openAccount(phone) : openSampleAccount(context));
  // Only the sign-in that opens the account can redeem an invitation. A repeated first sign-in
  // still reports a new player but skips this.
  if (!known) {
    acceptInvitation(account, inviteCode);
  }
  const sid = openSession(context, account);
  registerPushToken(sid, account.userId, device_id);
  return context.json(
    accepted({
      userId: account.userId,
      isNewToBrand: isNew,
      mobile: account.mobile,
      email: account.email,
      img: avatarOf(account),
      referralCode: account.referralCode,
      ...userFlags({ account, sid }),
    }),
  );
}

/**
 * Returns the error to send, or undefined if there is no account or no block. The App-Type header
 * matters because an account can be deleted for the free build and still be open in the paid app.
 */
function blockOf(account: Account | undefined, context: Context) {
  const status = account && blockStatusOf(account, context.req.header('App-Type'));
  return status && { locked: LOCKED, deleted: DELETED }[status];
}

/** Fields about the user that both the sign-in and the session check return. */
function userFlags({ account, sid }: { account: Account; sid: string }) {
  // Only `sid` and the state in the address depend on the player. The other values are the same
  // for everyone.
  return {
    sid,
    skill: 1,
    raraSegment: 'regular',
    internalUser: false,
    internalUserBlockScreens: [],
    juspayMID: 'kivora',
    isInstantAddressVerified: false,
    address: { state: account.state, verified: true, blockType: 'none', allowedFlows: ['casual'] },
  };
}

/** Reads the JSON body of a request and converts all fields to strings. */
async function readFields(context: Context): Promise<Partial<Record<string, string>>> {
  // A missing or malformed body becomes an empty object, so callers see absent fields and their
  // defaults apply, instead of an exception.
  const sent: unknown = await context.req.json().catch(() => null);
  const fields = Object.entries(sent && typeof sent === 'object' ? sent : {});
  // Numbers become text, so 9800000001 passes the same digit check as "9800000001". Null becomes
  // an empty string rather than the word "null".
  return Object.fromEntries(fields.map(([name, value]) => [name, String(value ?? '')]));
}
