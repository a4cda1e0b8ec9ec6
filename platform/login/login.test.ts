/*
 * Runs the login and one-time password flows against a simulated backend and checks what they
 * leave in the store, in their own state and in the recorded calls. HTTP requests, navigation,
 * analytics collection and the phone's services are mocked, while the flows and reducers are real.
 * Before each test there is a new store and a set of default replies, of which a test changes
 * single entries. Flows start work that they don't hand back as a promise, so tests await settle
 * before they look at the outcome.
 */
import { createHash } from 'node:crypto';
import { getPushToken } from '@device/messages/pushMessages';
import { collect } from '@device/services/collector';
import { type OneTapResult, oneTapSignIn } from '@device/signIn/oneTapSignIn';
import { getPhoneNumber } from '@device/signIn/phoneNumberHint';
import { onVerificationSms } from '@device/signIn/smsReader';
import { autoApplyReferral } from '@platform/core/actions/auth';
import { get, post } from '@platform/core/http';
import { navigate } from '@platform/core/navigation';
import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import type { CallResult } from '@platform/core/reply';
import { dataChanged } from '@platform/core/serverData';
import { platformReducers } from '@platform/core/slices';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { initializeMixpanel } from '@platform/services/analytics/tracking';
import { type Action, combineReducers, createStore } from 'redux';
import { createLoginFlow } from './loginFlow';
import type { CodeScreenParams } from './loginState';
import { createOTPFlow } from './otpFlow';
import { createSignIn } from './signIn';

// Jest moves these calls above the imports, so the flows get the mocks although they are imported
// earlier. Only get and post are replaced here; the module's other exports stay real.
jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: jest.fn(),
  post: jest.fn(),
}));
jest.mock('@platform/core/navigation');
jest.mock('@device/services/collector');
jest.mock('@device/signIn/phoneNumberHint');
// Resolves at once with an empty token, so a sign-in doesn't have to wait for the timeout.
jest.mock('@device/messages/pushMessages', () => ({ getPushToken: jest.fn(async () => '') }));
jest.mock('@device/network/cookies', () => ({ clearCookies: () => {} }));
jest.mock('@device/signIn/smsReader');
jest.mock('@device/dialogs/toast');

const MOBILE = '9876543210';
const NONCE = 'nonce-1';
const params: CodeScreenParams = {
  mobile: MOBILE,
  phoneAutoRead: false,
  haveReferral: false,
  isInvitationPending: false,
  referralAutoApplied: false,
};

/** Replies of the backend, by the last part of the URL's path. */
let replies: Record<string, CallResult>;

function accepted(data?: unknown): CallResult {
  return { success: true, status: 200, body: { status: { success: true, errors: [] }, data } };
}

function refused(errorMessage: string, errorCode = 400): CallResult {
  return { success: false, error: { message: 'Request failed' }, errorMessage, errorCode };
}

/**
 * The second way to refuse: the HTTP request succeeds and only the status inside the body says no.
 * Code that looked at the outer success alone would take this for an accepted reply.
 */
function refusedWithStatus200(errors: { message: string }[]): CallResult {
  return { success: true, status: 200, body: { status: { success: false, errors } } };
}

/**
 * Drops the query and keeps the last part of the path, so a URL that ends in "/getOTP?q=abc" is
 * answered with replies.getOTP. A path without an entry is accepted without data. The entries are
 * read at the time of the request, so a test can change them between two steps.
 */
function replyTo({ url }: { url: string }): Promise<CallResult> {
  const path = url.replace(/\?.*/, '').split('/').at(-1) ?? '';
  return Promise.resolve(replies[path] ?? accepted());
}

/**
 * setImmediate runs only after the waiting promise callbacks, so one await lets a whole chain of
 * already answered requests finish.
 */
const settle = () => new Promise(setImmediate);

// Stored preferences aren't reset here, so a test that depends on them has to set them itself.
beforeEach(() => {
  const reduce = combineReducers(platformReducers);
  KivoraPlatform.setStoreInstance(
    createStore((state: ReturnType<typeof reduce> | undefined, action: Action) =>
      reduce(state, action as Parameters<typeof reduce>[1]),
    ),
  );
  // This empties the recorded calls but keeps the implementations. The defaults are therefore set
  // again below, or a test that replaced post or getPhoneNumber would influence the next ones.
  jest.clearAllMocks();
  jest.mocked(get).mockImplementation(replyTo as typeof get);
  jest.mocked(post).mockImplementation(replyTo as typeof post);
  jest.mocked(getPhoneNumber).mockRejectedValue(new Error('none'));
  initializeMixpanel('token', 'rara_paid');
  replies = {
    token: accepted(NONCE),
    validateOTP: accepted({ userId: 1001, sid: 'sid-1', mobile: MOBILE, isNewToBrand: true }),
  };
});

test('a phone number and its code sign the player in, and no analytics event contains them', async () => {
  const login = createLoginFlow(createSignIn());
  login.enterNumber(MOBILE);
  await login.submit();
  expect(navigate).toHaveBeenCalledWith('OTPVerification', params);
  // The proof is the SHA-256 hash, in hex, of the nonce from the token reply and a fixed word with
  // a bar between them, here "nonce-1|unsigned".
  const proof = createHash('sha256').update(`${NONCE}|unsigned`).digest('hex');
  expect(post).toHaveBeenCalledWith(
    expect.objectContaining({
      url: expect.stringMatching(/getOTP\?q=[A-Za-z0-9]{8}$/),
      data: { verificationChannel: '2', mobile: MOBILE, authToken: proof },
    }),
  );

  const otp = createOTPFlow(createSignIn(), params);
  otp.enterCode(['4', '8', '2', '6']);
  expect(otp.state.get().canVerify).toBe(true);
  // The second call comes before the first has its reply and must not send the code again, which
  // the count of validations below confirms.
  otp.verify();
  otp.verify();
  await settle();
  // The reply has the user id as the number 1001, but the store and the preferences hold the
  // string "1001".
  const { isUserLoggedIn, userId, sessionId } = getPlatformState().authStore;
  expect([isUserLoggedIn, userId, sessionId]).toEqual([true, '1001', 'sid-1']);
  expect(await AsyncStorageProvider.getUserId()).toBe('1001');
  const validations = jest
    .mocked(post)
    .mock.calls.filter(([{ url }]) => url.endsWith('/validateOTP'));
  expect(validations).toHaveLength(1);

  // An event must be present first, because the checks for missing secrets would also pass if
  // nothing had been collected.
  const sentEvents = JSON.stringify(jest.mocked(collect).mock.calls);
  expect(sentEvents).toContain('MPF_SIGNUP_SUCCESS');
  for (const secret of [MOBILE, NONCE, proof, 'sid-1']) {
    expect(sentEvents).not.toContain(secret);
  }
  // Checks for the code as a whole word, because a time or random id can contain the same digits.
  expect(sentEvents).not.toMatch(/\b4826\b/);
});

// The last column is the message that the player sees. The reason of the server wins, and a
// general text replaces it if there is none. A reply that reports success but contains no user
// also counts as a failure.
test.each<[string, CallResult, string]>([
  ['refused', refused('Wrong code'), 'Wrong code'],
  ['refused with HTTP status 200', refusedWithStatus200([{ message: 'Too late' }]), 'Too late'],
  ['refused without a reason', refusedWithStatus200([]), 'Something went wrong. Try again'],
  ['accepted without a user', accepted(), 'Something went wrong. Try again'],
])(
  'a code that is %s shows an error, and another one can be entered',
  async (_, result, problem) => {
    replies.validateOTP = result;
    const otp = createOTPFlow(createSignIn(), params);
    otp.enterCode(['1', '2', '3', '4']);
    otp.verify();
    await settle();
    expect(otp.state.get()).toMatchObject({ problem, isBusy: false, canVerify: true });
    expect(getPlatformState().authStore.isUserLoggedIn).toBe(false);
    // An empty box makes the code incomplete, so it can't be verified, and the edit also removes
    // the old error.
    otp.enterCode(['1', '2', '3', '']);
    expect(otp.state.get()).toMatchObject({ problem: '', canVerify: false });
  },
);

test('a code is sent once while the server checks it, but a newer code or a new connection is not held up', async () => {
  // setImmediate has to stay real, or settle would never return.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // Hides the outer replies: here each request adds the function that answers it, so tests choose
  // the order of the answers and the length is the number of requests.
  const replies: ((result: CallResult) => void)[] = [];
  const waitForReply = () => new Promise((reply) => replies.push(reply));
  jest.mocked(post).mockImplementation(waitForReply as typeof post);
  jest.mocked(onVerificationSms).mockReturnValueOnce(() => {});
  const otp = createOTPFlow(createSignIn(), params);
  const stop = otp.start();
  // Moves the clock on by a second before the step, and returns the total of requests so far, not
  // just those that this step caused.
  const requestsAfter = async (act: () => void) => {
    jest.advanceTimersByTime(1000);
    act();
    await settle();
    return replies.length;
  };
  otp.enterCode(['1', '2', '3', '4']);
  expect(await requestsAfter(otp.verify)).toBe(1);
  expect(await requestsAfter(otp.verify)).toBe(1);

  const [readSms] = jest.mocked(onVerificationSms).mock.calls[0] ?? [];
  // The SMS brings 4826 while 1234 is still being checked, so a second request goes out.
  expect(await requestsAfter(() => readSms?.('4826 is your code'))).toBe(2);
  // The answer to the older code arrives late. It must neither show its error nor end the busy
  // state, which now belongs to the newer code.
  await requestsAfter(() => replies[0]?.(refused('Wrong code')));
  expect(otp.state.get()).toMatchObject({ problem: '', isBusy: true });

  // After a reconnection the pending reply is given up, so the same code can be sent as the third
  // request.
  await requestsAfter(() => dataChanged('online'));
  expect(otp.state.get().isBusy).toBe(false);
  expect(await requestsAfter(otp.verify)).toBe(3);
  stop();
  jest.useRealTimers();
});

test('a slow sign-in is cancelled when the player asks for a code for another number', async () => {
  const login = createLoginFlow(createSignIn());
  login.enterNumber(MOBILE);
  await login.submit();
  // With true as the second argument, enterCode submits the code itself, so no call of verify is
  // needed.
  createOTPFlow(createSignIn(), params).enterCode(['1', '2', '3', '4'], true);
  await settle();
  const { signal } =
    jest.mocked(post).mock.calls.find(([{ url }]) => /validateOTP/.test(url))?.[0] ?? {};
  // Asking again for the same number leaves the running sign-in alone; only the different number
  // below aborts it.
  await login.submit();
  expect(signal?.aborted).toBe(false);
  login.enterNumber('9876543211');
  await login.submit();
  expect(signal?.aborted).toBe(true);
});

test('after a lost connection, the number can be sent again, and only the last one gets an SMS', async () => {
  const login = createLoginFlow(createSignIn());
  login.start();
  // The promise runs its callback immediately, so this placeholder is already replaced by the real
  // resolve function when the test calls it.
  let replyLate = (_result: CallResult) => {};
  jest.mocked(get).mockReturnValueOnce(
    new Promise<CallResult>((resolve) => {
      replyLate = resolve;
    }) as ReturnType<typeof get>,
  );
  login.enterNumber('9876543211');
  void login.submit();
  dataChanged('online');
  login.enterNumber(MOBILE);
  await login.submit();
  // The nonce for the first number arrives after the second number has been sent. It must not lead
  // to another request or navigation, so both lists below have to contain exactly one call.
  replyLate(accepted(NONCE));
  await settle();
  expect(jest.mocked(navigate).mock.calls).toEqual([['OTPVerification', params]]);
  expect(jest.mocked(post).mock.calls).toMatchObject([[{ data: { mobile: MOBILE } }]]);
  login.stop();
});

test('a refused request for a code shows the reason of the server', async () => {
  replies.getOTP = refusedWithStatus200([{ message: 'Too many codes' }]);
  const login = createLoginFlow(createSignIn());
  login.enterNumber(MOBILE);
  await login.submit();
  expect(login.state.get().problem).toBe('Too many codes');
});

const texts = { loginBlockModal: { desc: 'Locked for now' }, accountDeletedModal: {} };

// Columns are the error code, the configured texts, the server's message, the expected text and
// whether the dialog can be closed. A configured text comes before the server's message, and that
// before the built-in one. Code 104 is for a deleted account, whose configured texts are empty
// here, so the server's message is used and the dialog stays closable.
test.each([
  [103, null, 'Write to us', 'Write to us', true],
  [103, null, '', expect.stringMatching(/^Your login is locked/), true],
  [103, texts, 'Write to us', 'Locked for now', false],
  [104, texts, 'Write to us', 'Write to us', true],
])(
  'a sign-in that is refused with error code %i opens a dialog with the reason',
  async (code, config, words, desc, closable) => {
    jest.spyOn(KivoraPlatform, 'getFreeAppConfig').mockReturnValueOnce(config);
    replies.getOTP = refused(words, code);
    const login = createLoginFlow(createSignIn());
    login.enterNumber(MOBILE);
    await login.submit();
    expect(getPlatformState().dialog).toMatchObject({
      type: 'LOCKED_MODAL',
      data: { desc, closable },
    });
    // The dialog replaces both the next screen and the error message in the form.
    expect(navigate).not.toHaveBeenCalled();
    expect(login.state.get()).toMatchObject({ isRequesting: false, problem: '' });
  },
);

test.each([
  ['another player', '7', undefined],
  ['the same player', '1001', 'Kerala'],
])(
  'after an expired session, only the same player keeps the stored location: %s signs in',
  async (_, lastUser, state) => {
    // The default reply signs in user 1001, so a stored "7" means that somebody else used the
    // phone last and the location must go.
    await AsyncStorageProvider.setUserId(lastUser);
    await AsyncStorageProvider.setUserLocationDetail({ state: 'Kerala' } as UserLocationDetail);
    const otp = createOTPFlow(createSignIn(), params);
    otp.enterCode(['1', '2', '3', '4'], true);
    await settle();
    expect((await AsyncStorageProvider.getUserLocationDetail())?.state).toBe(state);
    expect(await AsyncStorageProvider.getUserId()).toBe('1001');
  },
);

test('a sign-in waits for a push token that has already been requested', async () => {
  let resolveToken: (token: string) => void = () => {};
  const tokenRequest = new Promise<string>((done) => {
    resolveToken = done;
  });
  jest.mocked(getPushToken).mockReturnValueOnce(tokenRequest);
  const signIn = createSignIn();
  signIn.prepare();
  createOTPFlow(signIn, params).enterCode(['1', '2', '3', '4'], true);
  // Lets the sign-in get as far as it can before the token exists. If it didn't wait, its request
  // would already have gone out with an empty device_id.
  await settle();
  resolveToken('push-token');
  await settle();
  const data = expect.objectContaining({ device_id: 'push-token' });
  expect(post).toHaveBeenCalledWith(expect.objectContaining({ data }));
});

test.each([
  ['+91 number', `+91${MOBILE}`, MOBILE],
  ['+44 number', `+44${MOBILE}`, ''],
])("a %s from the phone's list is used only if it is Indian", async (_, picked, entered) => {
  jest.mocked(getPhoneNumber).mockResolvedValue(picked);
  const login = createLoginFlow(createSignIn());
  login.start();
  await settle();
  expect(login.state.get().phoneNumber).toBe(entered);
  // The Indian number loses its prefix and is sent without a call of submit, with phoneAutoRead
  // set to true. The other one leaves the field empty and opens nothing.
  expect(jest.mocked(navigate).mock.calls).toEqual(
    entered ? [['OTPVerification', { ...params, phoneAutoRead: true }]] : [],
  );
});

// In the last column, hints counts how often the phone's list of numbers was requested. It is the
// fallback for a skipped one-tap sign-in only: after a refusal for a locked account, another way
// to sign in isn't offered.
test.each<[string, OneTapResult, CallResult, object]>([
  [
    'accepted signs the player in',
    { successful: true },
    accepted({ userId: 7 }),
    { isUserLoggedIn: true, hints: 0 },
  ],
  [
    'skipped offers the phone numbers',
    { successful: false, error: 'ERROR_TYPE_USER_DENIED' },
    accepted(),
    { isUserLoggedIn: false, hints: 1 },
  ],
  [
    'accepted for a locked account does neither',
    { successful: true },
    refused('Locked', 103),
    { isUserLoggedIn: false, hints: 0 },
  ],
])('a one-tap sign-in that is %s', async (_, proof, reply, outcome) => {
  jest.spyOn(oneTapSignIn, 'isUsable').mockResolvedValueOnce(true);
  jest.spyOn(oneTapSignIn, 'authenticate').mockResolvedValue(proof);
  replies.trueCaller = reply;
  const login = createLoginFlow(createSignIn());
  login.start();
  await settle();
  expect(login.state.get()).toMatchObject({ showOneTap: true, isValidating: false, problem: '' });
  const { isUserLoggedIn } = getPlatformState().authStore;
  const hints = jest.mocked(getPhoneNumber).mock.calls.length;
  expect({ isUserLoggedIn, hints }).toEqual(outcome);
});

test('the screen for a referral code opens only for new players who have one', async () => {
  const signInWith = async (isNewToBrand: boolean) => {
    replies.validateOTP = accepted({ userId: 7, isNewToBrand });
    const otp = createOTPFlow(createSignIn(), { ...params, haveReferral: true });
    otp.enterCode(['1', '2', '3', '4'], true);
    await settle();
    return getPlatformState().authStore.isUserLoggedIn;
  };
  // For a new player the sign-in isn't completed yet, because the referral screen comes first. An
  // existing player is signed in directly despite haveReferral.
  expect(await signInWith(true)).toBe(false);
  expect(navigate).toHaveBeenCalledWith('ReferralCode', {});
  expect(await signInWith(false)).toBe(true);
});

test.each([
  ['still being checked', undefined, true],
  ['refused in the meantime', refusedWithStatus200([{ message: 'No such code' }]), false],
])(
  'a new player whose invitation is %s is asked for a code only if it was refused',
  async (_, reply, isLoggedIn) => {
    dispatchAction(autoApplyReferral('RARA1001'));
    let replyLate = (_result: CallResult) => {};
    jest.mocked(get).mockReturnValueOnce(
      new Promise<CallResult>((resolve) => {
        replyLate = resolve;
      }) as ReturnType<typeof get>,
    );
    const login = createLoginFlow(createSignIn());
    void login.applyInvitation('RARA1001');
    login.enterNumber(MOBILE);
    await login.submit();
    // Takes the parameters that the login flow really passed on, so the one-time password flow
    // learns about the invitation in the same way as in the app.
    const [, opened] = jest.mocked(navigate).mock.calls[0] ?? [];
    // In the first case the check never gets an answer, and the player is signed in nevertheless.
    // In the second, the refusal arrives after the code screen was opened but before the code is
    // entered, so the sign-in stops at the referral step.
    if (reply) {
      replyLate(reply);
      await settle();
    }
    createOTPFlow(createSignIn(), opened as CodeScreenParams).enterCode(['1', '2', '3', '4'], true);
    await settle();
    expect(getPlatformState().authStore.isUserLoggedIn).toBe(isLoggedIn);
  },
);

test('a code from an SMS is submitted automatically, but not while the referral screen is open', async () => {
  createOTPFlow(createSignIn(), { ...params, haveReferral: true }).start();
  // The test plays the part of the SMS reader by calling the function that start registered with
  // the mock.
  const [readSms] = jest.mocked(onVerificationSms).mock.calls[0] ?? [];
  readSms?.('4826 is your code');
  await settle();
  expect(navigate).toHaveBeenCalledWith('ReferralCode', {});
  // This reply would sign an existing player in at once, so the final check can only hold if the
  // second code wasn't submitted.
  replies.validateOTP = accepted({ userId: 1001, isNewToBrand: false });
  // Puts the next reading of the clock 30 seconds ahead, so the second SMS seems to come well
  // after the first.
  jest.spyOn(performance, 'now').mockReturnValueOnce(performance.now() + 30_000);
  readSms?.('7315 is your code');
  await settle();
  expect(getPlatformState().authStore.isUserLoggedIn).toBe(false);
});

test('an accepted invitation unticks the referral checkbox, a refused one leaves it ticked', async () => {
  const login = createLoginFlow(createSignIn());
  await login.applyInvitation('RARA1001');
  expect(login.state.get()).toMatchObject({ haveReferral: false, referralAutoApplied: true });
  replies.validateReferralCode = refused('');
  await login.applyInvitation('A B&C');
  // The code has to be encoded, because a plain "&" would end the parameter after "A B".
  expect(get).toHaveBeenLastCalledWith({ url: expect.stringMatching(/referralcode=A%20B%26C$/) });
  expect(login.state.get()).toMatchObject({ haveReferral: true, referralAutoApplied: false });
});

test('a refused invitation replaces an accepted one, even if the older check ends last', async () => {
  const login = createLoginFlow(createSignIn());
  await login.applyInvitation('RARA1001');
  // Not awaited, so this check is still running when the next invitation is applied. The state has
  // to follow RARA1003, the one applied last.
  const older = login.applyInvitation('RARA1002');
  replies.validateReferralCode = refused('');
  await Promise.all([login.applyInvitation('RARA1003'), older]);
  expect(login.state.get()).toMatchObject({ haveReferral: true, referralAutoApplied: false });
});

// Only a verdict of the server removes the stored code. In the second case the request itself
// failed, which says nothing about the code, so it is kept.
test.each([
  ['refuses is forgotten', refusedWithStatus200([{ message: 'No such code' }]), ''],
  ['does not check is kept', refused('No reply'), 'RARA1001'],
])('the code of an invitation that the server %s', async (_, reply, kept) => {
  replies.validateReferralCode = reply;
  dispatchAction(autoApplyReferral('RARA1001'));
  await createLoginFlow(createSignIn()).applyInvitation('RARA1001');
  expect(getPlatformState().authStore.autoAppliedReferralCode).toBe(kept);
});
