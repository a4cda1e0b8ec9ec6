import type { Context, Hono } from 'hono';
import { type Account, findAccountByMobile, openAccount } from './accounts';
import { noteStart } from './announcements';
import { isNone, onControl } from './control';
import { accepted, refuse, refused } from './envelope';
import { registerPushToken } from './externalServices';
import { avatarOf } from './lobby/avatars';
import {
  type Answer,
  checkCode,
  createCode,
  giveNonce,
  pendingCode,
  redeemProof,
} from './oneTimePasswords';
import { acceptInvitation } from './referral/invitations';
import { openSampleAccount, SAMPLE_ACCOUNT_NUMBER } from './sampleAccount';
import {
  closeSession,
  closeSessionsOf,
  hasArrived,
  openSession,
  sessionOf,
  signedIn,
} from './sessions';

/** Codes the app knows; with any other it shows the message. */
const LOCKED = {
  code: 103,
  message: 'Your login is locked. Please write to support@raratarvine.example.',
};
const DELETED = { code: 104, message: 'This account was deleted and can no longer sign in.' };
const REFUSED = 400;
/** The app takes it for the end of its session. */
const UNAUTHORIZED = 401;

const REASONS: Record<Exclude<Answer, 'good'>, string> = {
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
      noteStart(session.account.userId);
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
    return context.json(accepted());
  });
  app.post('/api/user/installedApk', signedIn, (context) => context.json(accepted()));
  app.post('/api/auth/fraudDataDump', signedIn, (context) => context.json(accepted()));
}

onControl('code', '{mobile}: the code that the last SMS to this number holds.', ({ mobile }) => {
  const code = pendingCode(String(mobile));
  if (!code) {
    throw new Error(`No SMS to ${mobile} is waiting`);
  }
  return code;
});
onControl(
  'block',
  '{mobile, as}: this account is "locked" or "deleted" and signed out; with neither it is free.',
  ({ mobile, as }) => {
    if (!isNone(as) && as !== 'locked' && as !== 'deleted') {
      throw new Error(`Nobody can be ${as}`);
    }
    const account = findAccountByMobile(String(mobile)) ?? openAccount(String(mobile));
    account.blocked = as ?? undefined;
    closeSessionsOf(account.userId);
  },
);

async function sendCode(context: Context) {
  const { mobile = '', authToken = '', verificationChannel } = await body(context);
  if (!/^\d{10}$/.test(mobile) || verificationChannel !== '2') {
    return refuse(context, { code: REFUSED, message: 'Enter a valid mobile number' });
  }
  if (!redeemProof(authToken)) {
    return refuse(context, { code: REFUSED, message: 'Please update the app and try again.' });
  }
  const blocked = blockOf(findAccountByMobile(mobile));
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
  const { phone = '', otp = '', device_id = '', inviteCode = '' } = await body(context);
  const answer = checkCode(phone, otp);
  if (answer !== 'good') {
    return refuse(context, { code: REFUSED, message: REASONS[answer] });
  }
  const known = findAccountByMobile(phone);
  const blocked = blockOf(known);
  if (blocked) {
    return refuse(context, blocked);
  }
  const isNew = known ? !hasArrived(known) : phone !== SAMPLE_ACCOUNT_NUMBER;
  const account = known ?? (isNew ? openAccount(phone) : openSampleAccount(context));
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

function blockOf(account: Account | undefined) {
  return account?.blocked && { locked: LOCKED, deleted: DELETED }[account.blocked];
}

/** What a sign-in and a session check both say of the user. */
function userFlags({ account, sid }: { account: Account; sid: string }) {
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

/** The fields of a request, all as texts. */
async function body(context: Context): Promise<Partial<Record<string, string>>> {
  const sent: unknown = await context.req.json().catch(() => null);
  const fields = Object.entries(sent && typeof sent === 'object' ? sent : {});
  return Object.fromEntries(fields.map(([name, value]) => [name, String(value ?? '')]));
}
