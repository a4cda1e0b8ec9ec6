import { createHash } from 'node:crypto';
import { getPushToken } from '@device/messages/pushMessages';
import { collect } from '@device/services/collector';
import { type OneTapResult, oneTapSignIn } from '@device/signIn/oneTapSignIn';
import { getPhoneNumber } from '@device/signIn/phoneNumberHint';
import { onVerificationSms } from '@device/signIn/smsReader';
import { get, post } from '@platform/core/http';
import { navigate } from '@platform/core/navigation';
import { AsyncStorageProvider, type UserLocationDetail } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import type { CallResult } from '@platform/core/reply';
import { platformReducers } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { initializeMixpanel } from '@platform/services/analytics/tracking';
import { type Action, combineReducers, createStore } from 'redux';
import { createLoginFlow } from './loginFlow';
import type { CodeScreenParams } from './loginState';
import { createOTPFlow } from './otpFlow';
import { createSignIn } from './signIn';

jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: jest.fn(),
  post: jest.fn(),
}));
jest.mock('@platform/core/navigation');
jest.mock('@device/services/collector');
jest.mock('@device/signIn/phoneNumberHint');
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
  referralAutoApplied: false,
};

/** What the backend answers, by the end of the path. */
let answers: Record<string, CallResult>;

function accept(data?: unknown): CallResult {
  return { success: true, status: 200, body: { status: { success: true, errors: [] }, data } };
}

function refuse(errorMessage: string, errorCode = 400): CallResult {
  return { success: false, error: { message: 'Request failed' }, errorMessage, errorCode };
}

function refuseQuietly(errors: { message: string }[]): CallResult {
  return { success: true, status: 200, body: { status: { success: false, errors } } };
}

function answer({ url }: { url: string }): Promise<CallResult> {
  const path = url.replace(/\?.*/, '').split('/').at(-1) ?? '';
  return Promise.resolve(answers[path] ?? accept());
}

const settled = () => new Promise(setImmediate);

beforeEach(() => {
  const reduce = combineReducers(platformReducers);
  KivoraPlatform.setStoreInstance(
    createStore((state: ReturnType<typeof reduce> | undefined, action: Action) =>
      reduce(state, action as Parameters<typeof reduce>[1]),
    ),
  );
  jest.clearAllMocks();
  jest.mocked(get).mockImplementation(answer as typeof get);
  jest.mocked(post).mockImplementation(answer as typeof post);
  jest.mocked(getPhoneNumber).mockRejectedValue(new Error('none'));
  initializeMixpanel('token', 'rara_paid');
  answers = {
    token: accept(NONCE),
    validateOTP: accept({ userId: 1001, sid: 'sid-1', mobile: MOBILE, isNewToBrand: true }),
  };
});

test('a number and its code sign the player in, and no event tells either of them', async () => {
  const login = createLoginFlow(createSignIn());
  login.enterNumber(MOBILE);
  await login.submit();
  expect(navigate).toHaveBeenCalledWith('OTPVerification', params);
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
  otp.verify();
  otp.verify();
  await settled();
  const { isUserLoggedIn, userId, sessionId } = getPlatformState().authStore;
  expect([isUserLoggedIn, userId, sessionId]).toEqual([true, '1001', 'sid-1']);
  expect(await AsyncStorageProvider.getUserId()).toBe('1001');
  const validations = jest
    .mocked(post)
    .mock.calls.filter(([{ url }]) => url.endsWith('/validateOTP'));
  expect(validations).toHaveLength(1);

  const told = JSON.stringify(jest.mocked(collect).mock.calls);
  expect(told).toContain('MPF_SIGNUP_SUCCESS');
  for (const secret of [MOBILE, NONCE, proof, 'sid-1']) {
    expect(told).not.toContain(secret);
  }
  // Only by itself: a time or a random id may well hold these four digits.
  expect(told).not.toMatch(/\b4826\b/);
});

test.each<[string, CallResult, string]>([
  ['refused', refuse('Wrong code'), 'Wrong code'],
  ['refused in a reply that counts as good', refuseQuietly([{ message: 'Too late' }]), 'Too late'],
  ['refused without a word', refuseQuietly([]), 'Something went wrong. Try again'],
  ['accepted without a user', accept(), 'Something went wrong. Try again'],
])('a code that is %s says why and leaves the screen usable', async (_, result, problem) => {
  answers.validateOTP = result;
  const otp = createOTPFlow(createSignIn(), params);
  otp.enterCode(['1', '2', '3', '4']);
  otp.verify();
  await settled();
  expect(otp.state.get()).toMatchObject({ problem, isBusy: false, canVerify: true });
  expect(getPlatformState().authStore.isUserLoggedIn).toBe(false);
  otp.enterCode(['1', '2', '3', '']);
  expect(otp.state.get()).toMatchObject({ problem: '', canVerify: false });
});

const texts = { loginBlockModal: { desc: 'Locked for now' }, accountDeletedModal: {} };

test.each([
  [103, null, 'Write to us', 'Write to us', true],
  [103, null, '', expect.stringMatching(/^Your login is locked/), true],
  [103, texts, 'Write to us', 'Locked for now', false],
  [104, texts, 'Write to us', 'Write to us', true],
])(
  'an account with code %i opens its dialog, which always says what is wrong',
  async (code, config, words, desc, closable) => {
    jest.spyOn(KivoraPlatform, 'getFreeAppConfig').mockReturnValueOnce(config);
    answers.getOTP = refuse(words, code);
    const login = createLoginFlow(createSignIn());
    login.enterNumber(MOBILE);
    await login.submit();
    expect(getPlatformState().dialog).toMatchObject({
      type: 'LOCKED_MODAL',
      data: { desc, closable },
    });
    expect(navigate).not.toHaveBeenCalled();
    expect(login.state.get()).toMatchObject({ isRequesting: false, problem: '' });
  },
);

test.each([
  ['somebody else', '7', undefined],
  ['the same player', '1001', 'Kerala'],
])('after a session that ended by itself, %s signs in', async (_, lastUser, state) => {
  await AsyncStorageProvider.setUserId(lastUser);
  await AsyncStorageProvider.setUserLocationDetail({ state: 'Kerala' } as UserLocationDetail);
  const otp = createOTPFlow(createSignIn(), params);
  otp.enterCode(['1', '2', '3', '4'], true);
  await settled();
  expect((await AsyncStorageProvider.getUserLocationDetail())?.state).toBe(state);
  expect(await AsyncStorageProvider.getUserId()).toBe('1001');
});

test('who signs in while the phone still looks for its new address gets his messages', async () => {
  let find: (address: string) => void = () => {};
  const search = new Promise<string>((done) => {
    find = done;
  });
  jest.mocked(getPushToken).mockReturnValueOnce(search);
  const signIn = createSignIn();
  signIn.prepare();
  createOTPFlow(signIn, params).enterCode(['1', '2', '3', '4'], true);
  await settled();
  find('address');
  await settled();
  const data = expect.objectContaining({ device_id: 'address' });
  expect(post).toHaveBeenCalledWith(expect.objectContaining({ data }));
});

test.each([
  ['+91 number', `+91${MOBILE}`, MOBILE],
  ['number from elsewhere', `+44${MOBILE}`, ''],
])("the phone's own %s", async (_, picked, entered) => {
  jest.mocked(getPhoneNumber).mockResolvedValue(picked);
  const login = createLoginFlow(createSignIn());
  login.start();
  await settled();
  expect(login.state.get().phoneNumber).toBe(entered);
  expect(jest.mocked(navigate).mock.calls).toEqual(
    entered ? [['OTPVerification', { ...params, phoneAutoRead: true }]] : [],
  );
});

test.each<[string, OneTapResult, CallResult, object]>([
  ['accepted', { successful: true }, accept({ userId: 7 }), { isUserLoggedIn: true, hints: 0 }],
  [
    'skipped',
    { successful: false, error: 'ERROR_TYPE_USER_DENIED' },
    accept(),
    { isUserLoggedIn: false, hints: 1 },
  ],
  [
    'accepted for a locked account',
    { successful: true },
    refuse('Locked', 103),
    { isUserLoggedIn: false, hints: 0 },
  ],
])('a one-tap sign-in that is %s', async (_, proof, reply, outcome) => {
  jest.spyOn(oneTapSignIn, 'isUsable').mockResolvedValueOnce(true);
  jest.spyOn(oneTapSignIn, 'authenticate').mockResolvedValue(proof);
  answers.trueCaller = reply;
  const login = createLoginFlow(createSignIn());
  login.start();
  await settled();
  expect(login.state.get()).toMatchObject({ showOneTap: true, isValidating: false, problem: '' });
  const { isUserLoggedIn } = getPlatformState().authStore;
  const hints = jest.mocked(getPhoneNumber).mock.calls.length;
  expect({ isUserLoggedIn, hints }).toEqual(outcome);
});

test('a referral step comes only for new players who want one', async () => {
  const signInWith = async (isNewToBrand: boolean) => {
    answers.validateOTP = accept({ userId: 7, isNewToBrand });
    const otp = createOTPFlow(createSignIn(), { ...params, haveReferral: true });
    otp.enterCode(['1', '2', '3', '4'], true);
    await settled();
    return getPlatformState().authStore.isUserLoggedIn;
  };
  expect(await signInWith(true)).toBe(false);
  expect(navigate).toHaveBeenCalledWith('ReferralCode');
  expect(await signInWith(false)).toBe(true);
});

test('a code from an SMS signs in by itself, and a second one leaves the referral step alone', async () => {
  createOTPFlow(createSignIn(), { ...params, haveReferral: true }).start();
  const [readSms] = jest.mocked(onVerificationSms).mock.calls[0] ?? [];
  readSms?.('4826 is your code');
  await settled();
  expect(navigate).toHaveBeenCalledWith('ReferralCode');
  answers.validateOTP = accept({ userId: 1001, isNewToBrand: false });
  jest.spyOn(performance, 'now').mockReturnValueOnce(performance.now() + 30_000);
  readSms?.('7315 is your code');
  await settled();
  expect(getPlatformState().authStore.isUserLoggedIn).toBe(false);
});

test('a good invitation unticks the referral box, a refused one leaves it ticked', async () => {
  const login = createLoginFlow(createSignIn());
  await login.applyInvitation('RARA1001');
  expect(login.state.get()).toMatchObject({ haveReferral: false, referralAutoApplied: true });
  answers.validateReferralCode = refuse('');
  const next = createLoginFlow(createSignIn());
  await next.applyInvitation('A B&C');
  expect(get).toHaveBeenLastCalledWith({ url: expect.stringMatching(/referralcode=A%20B%26C$/) });
  expect(next.state.get()).toMatchObject({ haveReferral: true, referralAutoApplied: false });
});
