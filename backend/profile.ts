import type { Hono } from 'hono';
import type { Account } from './accounts';
import { accepted, refuse } from './envelope';
import { absolute, avatarOf } from './lobby/avatars';
import { signedIn } from './sessions';
import { balance, rupees } from './wallet';

/** The signed-in user's profile and balances. */
export function profileRoutes(app: Hono): void {
  app.get('/bfm/api/currentBalance', signedIn, (context) =>
    context.json(accepted(balances(context.get('account')))),
  );
  app.get('/bfm/api/getcashprofile', signedIn, (context) => {
    const account = context.get('account');
    return context.json(
      accepted({
        id: account.userId,
        buyInLeft: 5000,
        gms: 0,
        wn: 0,
        wS: 1,
        isKycVerified: false,
        rfPc: account.referralCode,
        pSt: 0,
        addressDetails: { state: account.state },
        ...balances(account),
        ...names(account),
      }),
    );
  });
  app.get('/bfm/api/v2/getcashprofile', signedIn, (context) => {
    const { cshBl, bnsBl, wBl, dCBl, iCBl, totBl, dcsBl } = balances(context.get('account'));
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
        isKycVerified: false,
        kycStatus: 'VERIFY',
        kycStatusCode: 0,
        withdrawLimitReached: false,
      }),
    );
  });
  app.get('/api/user/hamburger', signedIn, (context) => {
    const account = context.get('account');
    return context.json(
      accepted({
        displayName: account.displayName,
        profileImageUrl: absolute(avatarOf(account), context.req.header('host')),
        panStatus: 0,
        mobile: account.mobile,
        email: account.email,
        emailStatus: account.email ? 2 : 1,
        isMissionAvailable: true,
        activeMissions: 0,
        referralPromoCode: account.referralCode,
        kycStatus: 0,
        isKycVerified: false,
      }),
    );
  });
  app.put('/api/user/update', signedIn, async (context) => {
    const account = context.get('account');
    const sent = await context.req.json().catch(() => ({}));
    const displayName = String(sent.displayName ?? account.displayName);
    if (!/^[\w ]{3,20}$/.test(displayName)) {
      const data = 'Use 3 to 20 letters, digits or spaces';
      return refuse(context, { code: 400, message: data, data });
    }
    account.displayName = displayName;
    account.firstName = String(sent.fName ?? account.firstName);
    account.lastName = String(sent.lName ?? account.lastName);
    return context.json(accepted({ ...names(account), usc: 0 }));
  });
  app.post('/api/user/addGoogle', signedIn, (context) =>
    refuse(context, { code: 400, message: 'Linking a Google account is not available.' }),
  );
  app.post('/api/user/playstore/delete', signedIn, (context) => {
    context.get('account').blocked = 'deleted';
    return context.json(accepted());
  });
}

function balances({ userId }: Account) {
  const { deposit, winnings, bonus, credits } = balance(userId);
  return {
    cshBl: rupees(deposit + winnings),
    bnsBl: rupees(bonus),
    wBl: rupees(winnings),
    dCBl: rupees(deposit),
    iCBl: 0,
    totBl: rupees(deposit + winnings + bonus),
    dcsBl: rupees(credits),
  };
}

function names({ firstName, lastName, displayName, email, mobile }: Account) {
  return { fName: firstName, lName: lastName, dspnm: displayName, email, mobile };
}
