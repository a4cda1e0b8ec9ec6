/*
 * Runs the flow without its screen, against a real store and mocked requests. The store's reducer
 * is wrapped to count the `LOGIN_FINISHED` actions, since the main rule under test is that a
 * sign-in completes exactly once, and only after linking or skipping. Each test queues the
 * server's next reply just before the `submit` that consumes it.
 */
import { actionTypes } from '@platform/core/actions/auth';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { showToastMessage } from '@platform/core/utils/messages';
import { combineReducers, createStore, type Reducer } from 'redux';
import { sendReferralCode, verifyReferralCode } from '../loginApi';
import { createReferralCodeFlow } from './referralCodeFlow';

jest.mock('../loginApi');
jest.mock('@platform/core/utils/messages');

type Attached = Awaited<ReturnType<typeof sendReferralCode>>;
/**
 * Builds a reply that the backend has accepted. The result of the linking is nested deeper, in
 * `body`; without it, the flow assumes a failure with no message, shows no toast and still
 * completes the sign-in.
 */
const attached = (body?: object): Attached => ({
  success: true,
  status: 200,
  body: { status: { success: true }, data: { body } },
});
/**
 * A request that got no reply. The flow must stay on the screen then, unlike after a refusal by
 * the server.
 */
const lost: Attached = {
  success: false,
  error: { message: 'Network Error' },
  errorMessage: 'Please check your internet',
  errorCode: 400,
};

let finished: number;

beforeEach(() => {
  jest.clearAllMocks();
  finished = 0;
  const reduce = combineReducers(platformReducers) as unknown as Reducer<object | undefined>;
  KivoraPlatform.setStoreInstance(
    createStore((state, action) => {
      // Counting in the reducer catches the action however it is dispatched.
      finished += action.type === actionTypes.LOGIN_FINISHED ? 1 : 0;
      return reduce(state, action);
    }),
  );
  jest.mocked(verifyReferralCode).mockResolvedValue({ success: true, message: '' });
});

test('a referral code is checked, then linked to the account, and a refused code can be corrected', async () => {
  const flow = createReferralCodeFlow({});
  // The code is still empty, so `submit` has to return before any request.
  await flow.submit();
  expect(verifyReferralCode).not.toHaveBeenCalled();

  flow.enter('rara1');
  jest.mocked(verifyReferralCode).mockResolvedValueOnce({ success: false, message: 'No such' });
  await flow.submit();
  expect(flow.state.get()).toMatchObject({ errorMessage: 'No such', referralCodeApplied: false });
  // Without blanks and asterisks this is exactly 15 characters, the maximum. Cutting the raw text
  // to 15 first would leave only 13 of them.
  flow.enter(' *rara20000000002* ');
  expect(flow.state.get()).toMatchObject({ code: 'RARA20000000002', errorMessage: '' });
  await flow.submit();
  // The code is only checked so far; the next `submit` links it.
  expect(finished).toBe(0);

  jest.mocked(sendReferralCode).mockResolvedValueOnce(lost);
  await flow.submit();
  expect(flow.state.get()).toMatchObject({ buttonLoader: false, referralCodeApplied: true });
  expect(flow.state.get().errorMessage).toContain('Try again');
  jest.mocked(sendReferralCode).mockResolvedValueOnce(attached({ success: true, msg: '' }));
  await flow.submit();
  // The sign-in is complete, and an empty `msg` shows no toast.
  expect([finished, jest.mocked(showToastMessage).mock.calls.length]).toEqual([1, 0]);
});

test('a player whose code cannot be linked sees the reason and is signed in', async () => {
  // The flow starts with the code applied, so the first `submit` links it at once. `enter`
  // replaces the code but leaves that flag as it is.
  const flow = createReferralCodeFlow({ referralAutoApplied: true, fromTruecaller: true });
  flow.enter('RARA3');
  jest.mocked(sendReferralCode).mockResolvedValueOnce(attached({ success: false, msg: 'Used' }));
  await flow.submit();
  expect(showToastMessage).toHaveBeenCalledWith('Used');
  expect(finished).toBe(1);
});

test('a reply that arrives after "Skip" does not complete the sign-in a second time', async () => {
  const flow = createReferralCodeFlow({});
  flow.enter('RARA4');
  await flow.submit();
  jest.mocked(sendReferralCode).mockResolvedValueOnce(attached());
  // Not awaited, so that `skip` runs while the request is pending and completes the sign-in first.
  const late = flow.submit();
  flow.skip();
  await late;
  expect(finished).toBe(1);
});
