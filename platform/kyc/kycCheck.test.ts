/*
 * Tests how an identity check opens and ends, and how SDK events become app events, with
 * navigation, the store and the SDK replaced by small fakes. `screens` is the state they share:
 * the fake container and the fake SDK push and pop names on it, and the tests compare it with the
 * expected stack. `beforeEach` resets it and leads `withSdk` to `invoke`, so a test decides what
 * the SDK does by giving `invoke` an implementation. The event tests run the real mapping against
 * a configuration that is set once.
 */
import { onHardwareBack } from '@device/screen/hardwareBack';
import { navigationRef } from '@device/screen/navigation';
import type { NavigationCallbacks } from '@kyc/engine/types';
import { configEntries } from '@platform/config/remoteConfig';
import { KivoraPlatform } from '@platform/core/registry';
import { showToastMessage } from '@platform/core/utils/messages';
import { getEventNameMapping } from './eventNames';
import { cancelKycSearch, initOstraKycCheck, openKyc } from './kycCheck';
import { withSdk } from './sdk';

// Needs a real return value: `initOstraKycCheck` reads `remove` from it, which would throw on the
// undefined of an automatic mock.
jest.mock('@device/screen/hardwareBack', () => ({
  onHardwareBack: jest.fn(() => ({ remove() {} })),
}));
jest.mock('@platform/core/utils/messages');
jest.mock('@platform/services/analytics/tracking');
jest.mock('./sdk');

/** Names of the open screens. The last one is visible. */
let screens: string[];
const container = {
  isReady: () => true,
  getCurrentRoute: () => ({ name: screens.at(-1), key: screens.at(-1) }),
  getRootState: () => ({
    key: 'root',
    index: screens.length - 1,
    routes: screens.map((name) => ({ name, key: name })),
  }),
  // Any action other than NAVIGATE removes the top screen. That is enough for the pop with which
  // `closeKycSdk` leaves the SDK; its `target` is ignored here.
  dispatch: ({ type, payload }: { type: string; payload: { name: string } }) =>
    type === 'NAVIGATE' ? screens.push(payload.name) : screens.pop(),
};
let kycExpData: object;
const store = {
  dispatch: jest.fn(),
  // Reads `kycExpData` at each call, so a test can change the player's group while `openKyc` is
  // waiting.
  getState: () => ({ authStore: { sessionId: 'sid' }, profileStore: { kycExpData } }),
};
const invoke = jest.fn();
/**
 * `setImmediate` fires after the pending promise callbacks, so awaiting this lets chains of
 * resolved promises run to their end.
 */
const settled = () => new Promise(setImmediate);

beforeEach(() => {
  // Forgets the recorded calls but not the implementations, so `invoke` keeps what an earlier test
  // gave it until it is set again.
  jest.clearAllMocks();
  screens = ['Home'];
  kycExpData = {};
  navigationRef.current = container as never;
  KivoraPlatform.setNavigationRef(navigationRef);
  jest.mocked(withSdk).mockImplementation((run) => run({ invoke } as never, 'sid'));
  jest.spyOn(KivoraPlatform, 'getStoreInstance').mockReturnValue(store as never);
});

/**
 * Starts a check in which the KYC SDK does what `sdk` does. Returns which callback of the app was
 * called, and on which screen.
 */
async function check(sdk: (callbacks: NavigationCallbacks) => void): Promise<string[]> {
  invoke.mockImplementation(async (_event, _params, callbacks) => sdk(callbacks));
  const ends: string[] = [];
  // Records the visible screen at the moment of the call, which shows whether the SDK screen had
  // already closed.
  const end = (name: string) => () => void ends.push(`${name} at ${screens.at(-1)}`);
  initOstraKycCheck('MIN_PAN', {}, false, end('complete'), end('abort'));
  await settled();
  return ends;
}

test('the SDK screen closes before onComplete is called, and onComplete is called only once', async () => {
  const ends = await check(({ onComplete }) => {
    screens.push('compliance_sdk');
    onComplete();
    onComplete();
  });
  // The first `onComplete` pops 'compliance_sdk', so Home is visible again and the callback runs.
  // The second stops at `isComplete`, which also suppresses the failure message.
  expect(ends).toEqual(['complete at Home']);
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('if the SDK could not open, the screen stays and a message is shown', async () => {
  screens = ['Home', 'MyProfile'];
  // The top screen is not the SDK's, so nothing is popped. The check is neither complete nor
  // cancelled and its screen is still visible, hence the message.
  expect(await check(({ onAbort }) => onAbort())).toEqual(['abort at MyProfile']);
  expect(screens).toEqual(['Home', 'MyProfile']);
  expect(showToastMessage).toHaveBeenCalled();
});

test('the back button cancels a check that is still loading, without a message', async () => {
  // The fifth argument is `shouldContinue`. Calling the handler registered last sets
  // `isCancelled`, so `shouldContinue` returns false and no screen is pushed.
  invoke.mockImplementation(async (...[, , , , shouldContinue]) => {
    // The back button also keeps its usual effect.
    expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).toBe(false);
    if (shouldContinue()) {
      screens.push('compliance_sdk');
    }
  });
  await initOstraKycCheck('MIN_PAN', {});
  expect(screens).toEqual(['Home']);
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('a sign-out ends a check that is still loading, without a message', async () => {
  // This promise never settles, so `begun` can only resolve through the cancellation that it races
  // against.
  invoke.mockReturnValue(new Promise(() => {}));
  const begun = initOstraKycCheck('MIN_PAN', {});
  cancelKycSearch();
  await begun;
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('a late reply to an earlier check does not close the screens of a later one', async () => {
  let replyToFirst = () => {};
  invoke.mockImplementationOnce(async (...[, , { onComplete }, , shouldContinue]) => {
    await new Promise<void>((done) => {
      replyToFirst = done;
    });
    if (shouldContinue()) {
      onComplete();
    }
  });
  void initOstraKycCheck('MIN_PAN', {});
  // Starting the second check cancels the first, whose `shouldContinue` is false by the time its
  // reply arrives. Without that, its `onComplete` would pop the screen of the second check.
  invoke.mockImplementationOnce(async () => screens.push('compliance_sdk'));
  await initOstraKycCheck('PARALLEL_KYC', {});
  replyToFirst();
  await settled();
  expect(screens).toEqual(['Home', 'compliance_sdk']);
});

test('no callback is called if the player has opened a game in the meantime', async () => {
  const ends = await check(({ onComplete }) => {
    screens.push('GameTable');
    onComplete();
  });
  // GameTable is on top, so `closeKycSdk` leaves it alone, and the check's starting screen is no
  // longer visible, so the callback is skipped.
  expect([ends, screens]).toEqual([[], ['Home', 'GameTable']]);
});

test.each([
  [
    'the KYC SDK opens if the player belongs to its group',
    true,
    'newKycFlow_exp_cohort',
    ['Home', 'compliance_sdk'],
  ],
  [
    'the older page opens if the player belongs to another group',
    true,
    'newKycFlow_control',
    ['Home', 'KycUpdate'],
  ],
  ['a message is shown if the group can still not be loaded', false, undefined, ['Home']],
])('openKyc without a known group: %s', async (...[, ...values]) => {
  const [isLoaded, targetGroupName, expected] = values;
  // The getter returns a loader, not a result. The loader stores the group before it resolves,
  // because `openKyc` reads the group from the store afterwards.
  jest.spyOn(KivoraPlatform, 'getRefreshAppForType').mockReturnValue(async () => {
    kycExpData = targetGroupName ? { newKycFlow: { targetGroupName } } : {};
    return isLoaded;
  });
  // Set for all rows, but only the first gets as far as `invoke`.
  invoke.mockImplementation(async () => screens.push('compliance_sdk'));
  void openKyc();
  await settled();
  expect(screens).toEqual(expected);
  expect(showToastMessage).toHaveBeenCalledTimes(isLoaded ? 0 : 1);
});

// Runs before the first test in spite of its position, so the configuration also holds for the
// tests above.
beforeAll(() => {
  // The sequential flow, in which one document is verified after the other.
  const config = { ostraKycConfig: { parallelEnabledNew: false } };
  configEntries.set('rara_app_config', { config, brand: '', appType: '' });
});

const LANDING = 'OstraKYC_kycLandingScreen_Loaded';
/**
 * Has no `documentNameStatus`, so neither document counts as verified.
 */
const all = { mandatoryDocuments: ['poi', 'bank'], kycStatus: 0 };

test.each<[string, Record<string, unknown>, string[]]>([
  [LANDING, { mandatoryDocuments: ['poa'] }, ['MPF_ADDRESS_VERIFICATION_PAGE']],
  [
    LANDING,
    { ...all, documentNameStatus: { poi: 4 } },
    ['MPF_KYC_STARTED', 'MPF_KYC_BANK_SECTION_LOADED'],
  ],
  [LANDING, all, ['MPF_KYC_STARTED', 'MPF_KYC_PAN_SECTION_LOADED']],
  ['OstraKYC_uploadOption_Modal_Clicked', { documentName: 'voter', optionClicked: 'Files' }, []],
  ['OstraKYC_expanded_Card_Loaded', {}, []],
])('the SDK event %s with %j becomes the app events %j', async (event, data, names) => {
  const events = await getEventNameMapping(event, data);
  expect(events.map(({ MPF }) => MPF)).toEqual(names);
});

test('the event for a submitted bank account has the status success or failure', async () => {
  const report = async (data: Record<string, unknown>) =>
    (await getEventNameMapping('OstraKYC_bank_submit', data))[0]?.props?.status;
  expect(await report({ res: { status: { success: true } } })).toBe('success');
  // Without `res` the optional chain gives undefined, which is reported as a failure.
  expect(await report({ err: 'Timeout' })).toBe('failure');
});
