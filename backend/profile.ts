/*
 * Serves the player's balances, profile and menu data, and lets him change his names, link a
 * Google address or delete his account in the free build. Handlers take the account that
 * `signedIn` has put into the context and change that object directly. Balances always pass
 * through `balancesFor`, which converts paisa to rupees and hides money from the free build. Names
 * and e-mail addresses are checked for other owners by `isTaken` before they are stored.
 */
import { randomUUID } from 'node:crypto';
import type { Context, Hono } from 'hono';
import { type Account, allAccounts } from './accounts';
import { accepted, refuse, refused } from './envelope';
import { redeemGoogleToken } from './externalServices';
import { addressStatusOf, isKycComplete, kycStatusOf } from './kyc/workflows';
import { avatarOf } from './lobby/avatars';
import { FREE_APP_TYPE } from './lobby/templates';
import { activeMissions } from './missions/missions';
import { isFreeBuild } from './missions/routes';
import { finishedGames, hasWon } from './myGames';
import { closeSessionsOf, type SignedIn, signedIn } from './sessions';
import { addTransaction, balance, rupees } from './wallet';

/** Names of the KYC statuses, by code. */
const KYC_STATUS: Readonly<Record<number, string>> = {
  0: 'VERIFY',
  2: 'PENDING',
  4: 'VERIFIED',
  5: 'REJECTED',
};

export function profileRoutes(app: Hono): void {
  app.get('/bfm/api/currentBalance', signedIn, (context) =>
    context.json(accepted(balancesFor(context))),
  );
  app.get('/bfm/api/getcashprofile', signedIn, (context) => {
    const account = context.get('account');
    const games = finishedGames(account.userId);
    return context.json(
      accepted({
        id: account.userId,
        buyInLeft: 5000,
        gms: games.length,
        wn: games.filter(hasWon).length,
        wS: 1,
        isKycVerified: isKycComplete(account),
        rfPc: account.referralCode,
        pSt: 0,
        addressDetails: { state: account.state, addressStatus: addressStatusOf(account) },
        ...balancesFor(context),
        ...names(account),
      }),
    );
  });
  app.get('/bfm/api/v2/getcashprofile', signedIn, (context) => {
    const account = context.get('account');
    // The same balances as in the first version of this call, under longer names.
    const { cshBl, bnsBl, wBl, dCBl, iCBl, totBl, dcsBl } = balancesFor(context);
    return context.json(
      accepted({
        cashBalance: cshBl,
        bonusBalance: bnsBl,
        withdrawBalance: wBl,
        depositBalance: dCBl,
        instantCash: iCBl,
        totalBuyInBalance: totBl,
        discountCreditBalance: dcsBl,
        pSt: 0,
        isKycVerified: isKycComplete(account),
        kycStatus: KYC_STATUS[kycStatusOf(account)],
        kycStatusCode: kycStatusOf(account),
        withdrawLimitReached: false,
      }),
    );
  });
  app.get('/api/user/hamburger', signedIn, (context) => {
    const account = context.get('account');
    return context.json(
      accepted({
        displayName: account.displayName,
        profileImageUrl: avatarOf(account),
        panStatus: 0,
        mobile: account.mobile,
        email: account.email,
        emailStatus: account.email ? 2 : 1,
        isMissionAvailable: false,
        activeMissions: activeMissions(account, isFreeBuild(context)).length,
        referralPromoCode: account.referralCode,
        kycStatus: kycStatusOf(account),
        isKycVerified: isKycComplete(account),
      }),
    );
  });
  app.put('/api/user/update', signedIn, async (context) => {
    const account = context.get('account');
    const sent = await context.req.json().catch(() => ({}));
    // Fields that are missing from the request, or from a body that isn't JSON, keep their present
    // values.
    const displayName = String(sent.displayName ?? account.displayName);
    // Checked before anything is assigned, so a refused name leaves the first and last name
    // unchanged too.
    const problem = findProblem(displayName, account);
    if (problem) {
      return refuse(context, { code: 400, message: problem, data: problem });
    }
    account.displayName = displayName;
    account.firstName = String(sent.fName ?? account.firstName);
    account.lastName = String(sent.lName ?? account.lastName);
    return context.json(accepted({ ...names(account), usc: 0 }));
  });
  app.post('/api/user/addGoogle', signedIn, async (context) => {
    const { googleAuthToken } = await context.req.json().catch(() => ({}));
    const email = redeemGoogleToken(String(googleAuthToken));
    if (!email) {
      return refuse(context, { code: 400, message: 'Google doesn’t know this account.' });
    }
    // Linking one's own address again is allowed, because `isTaken` skips the player's own
    // account.
    if (isTaken('email', email, context.get('account'))) {
      return context.json(
        refused({ code: 400, message: 'This e-mail address belongs to another account.' }),
      );
    }
    context.get('account').email = email;
    return context.json(accepted({ email }));
  });
  app.post('/api/user/playstore/delete', signedIn, (context) => {
    const account = context.get('account');
    account.isDeletedInFreeBuild = true;
    // This also ends a search, and refunds its fee.
    closeSessionsOf(account.userId, FREE_APP_TYPE);
    // Read only after the sessions are closed: a fee refunded in credits would otherwise be
    // missing here and survive the deletion.
    const { credits } = balance(account.userId);
    // Books the whole balance with a minus sign, which brings the credits to zero. The random key
    // makes each deletion a transaction of its own, so a second one isn't taken for a repetition
    // of the first.
    addTransaction(randomUUID(), account.userId, 'expired', { credits: -credits });
    return context.json(accepted());
  });
}

/**
 * Compares without regard to case, so "Rara" and "rara" are the same name. Deleted accounts give
 * their names and addresses free. It goes through all accounts on each call.
 */
function isTaken(field: 'displayName' | 'email', value: string, { userId }: Account): boolean {
  return allAccounts().some(
    (other) =>
      other.userId !== userId &&
      other.blocked !== 'deleted' &&
      other[field].toLowerCase() === value.toLowerCase(),
  );
}

function findProblem(displayName: string, account: Account): string | undefined {
  // The present name is accepted without further checks, even if it doesn't fit the pattern below.
  // Otherwise such a player couldn't change his first or last name alone.
  if (displayName === account.displayName) {
    return undefined;
  }
  // `\w` stands for unaccented letters, digits and the underscore. "a.b" passes, while "ab" is too
  // short and "a b" contains a space.
  if (!/^[\w.-]{3,10}$/.test(displayName)) {
    return 'Use 3 to 10 letters, digits, underscores, dots or hyphens';
  }
  return isTaken('displayName', displayName, account)
    ? 'Another player has this name. Please choose another one.'
    : undefined;
}

/** Returns the balances in rupees. Players of the free build have no money, only credits. */
function balancesFor(context: Context<SignedIn>) {
  // With 1230 paisa of deposits, 8000 of winnings and 550 of bonus, `cshBl` is 92.3 and `totBl` is
  // 97.8. Credits stay outside the total, as they aren't money.
  const { deposit, winnings, bonus, credits } = balance(context.get('account').userId);
  const dcsBl = rupees(credits);
  // The build is told by a header of the request, so the same account can show money in one app
  // and only credits in the other.
  if (context.req.header('App-Type') === FREE_APP_TYPE) {
    return { cshBl: 0, bnsBl: 0, wBl: 0, dCBl: 0, iCBl: 0, totBl: dcsBl, dcsBl };
  }
  return {
    cshBl: rupees(deposit + winnings),
    bnsBl: rupees(bonus),
    wBl: rupees(winnings),
    dCBl: rupees(deposit),
    iCBl: 0,
    totBl: rupees(deposit + winnings + bonus),
    dcsBl,
  };
}

/**
 * Translates the account's fields to the short names used in replies. The profile and the update
 * route share it, so the app gets the same shape from both.
 */
function names({ firstName, lastName, displayName, email, mobile }: Account) {
  return { fName: firstName, lName: lastName, dspnm: displayName, email, mobile };
}
