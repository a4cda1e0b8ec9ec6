import { onHardwareBack } from '@device/screen/hardwareBack';
import { navigationRef } from '@device/screen/navigation';
import type { NavigationCallbacks } from '@kyc/engine/types';
import { configEntries } from '@platform/config/remoteConfig';
import { KivoraPlatform } from '@platform/core/registry';
import { showToastMessage } from '@platform/core/utils/messages';
import { getEventNameMapping } from './eventNames';
import { cancelKycSearch, initOstraKycCheck, openKyc } from './kycCheck';
import { withSdk } from './sdk';

jest.mock('@device/screen/hardwareBack', () => ({
  onHardwareBack: jest.fn(() => ({ remove() {} })),
}));
jest.mock('@platform/core/utils/messages');
jest.mock('@platform/services/analytics/tracking');
jest.mock('./sdk');

/** The app's screens, the last one on top. */
let screens: string[];
const container = {
  isReady: () => true,
  getCurrentRoute: () => ({ name: screens.at(-1), key: screens.at(-1) }),
  getRootState: () => ({
    key: 'root',
    index: screens.length - 1,
    routes: screens.map((name) => ({ name, key: name })),
  }),
  dispatch: ({ type, payload }: { type: string; payload: { name: string } }) =>
    type === 'NAVIGATE' ? screens.push(payload.name) : screens.pop(),
};
let kycExpData: object;
const store = {
  dispatch: jest.fn(),
  getState: () => ({ authStore: { sessionId: 'sid' }, profileStore: { kycExpData } }),
};
const invoke = jest.fn();
const settled = () => new Promise(setImmediate);

beforeEach(() => {
  jest.clearAllMocks();
  screens = ['Home'];
  kycExpData = {};
  navigationRef.current = container as never;
  KivoraPlatform.setNavigationRef(navigationRef);
  jest.mocked(withSdk).mockImplementation((run) => run({ invoke } as never, 'sid'));
  jest.spyOn(KivoraPlatform, 'getStoreInstance').mockReturnValue(store as never);
});

/** Begins a check whose kit does this, and answers how it ended for the app. */
async function check(kit: (callbacks: NavigationCallbacks) => void): Promise<string[]> {
  invoke.mockImplementation(async (_event, _params, callbacks) => kit(callbacks));
  const ends: string[] = [];
  const end = (name: string) => () => void ends.push(`${name} at ${screens.at(-1)}`);
  initOstraKycCheck('MIN_PAN', {}, false, end('complete'), end('abort'));
  await settled();
  return ends;
}

test('the player is back where he was before what he wanted goes on, and it does so once', async () => {
  const ends = await check(({ onComplete }) => {
    screens.push('compliance_sdk');
    onComplete();
    onComplete();
  });
  expect(ends).toEqual(['complete at Home']);
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('nobody is taken from a screen of the app when the kit has not opened, but told so', async () => {
  screens = ['Home', 'MyProfile'];
  expect(await check(({ onAbort }) => onAbort())).toEqual(['abort at MyProfile']);
  expect(screens).toEqual(['Home', 'MyProfile']);
  expect(showToastMessage).toHaveBeenCalled();
});

test('who goes back before there is anything to see is asked for nothing, and told nothing', async () => {
  invoke.mockImplementation(async (...[, , , , isWanted]) => {
    // The press still does what it does elsewhere.
    expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).toBe(false);
    if (isWanted()) {
      screens.push('compliance_sdk');
    }
  });
  await initOstraKycCheck('MIN_PAN', {});
  expect(screens).toEqual(['Home']);
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('nobody waits any more for a check that a sign-out has cut off', async () => {
  invoke.mockReturnValue(new Promise(() => {}));
  const begun = initOstraKycCheck('MIN_PAN', {});
  cancelKycSearch();
  await begun;
  expect(showToastMessage).not.toHaveBeenCalled();
});

test('an end that comes when the player has gone to a game changes nothing', async () => {
  const ends = await check(({ onComplete }) => {
    screens.push('GameTable');
    onComplete();
  });
  expect([ends, screens]).toEqual([[], ['Home', 'GameTable']]);
});

test.each([
  ['is told now that he sees the kit', true, 'newKycFlow_exp_cohort', ['Home', 'compliance_sdk']],
  ['is told now that he does not', true, 'newKycFlow_control', ['Home', 'KycUpdate']],
  ['can still not be told', false, undefined, ['Home']],
])('who asks for his KYC after a start that missed his group, and %s', async (...[, ...told]) => {
  const [isTold, targetGroupName, seen] = told;
  jest.spyOn(KivoraPlatform, 'getRefreshAppForType').mockReturnValue(async () => {
    kycExpData = targetGroupName ? { newKycFlow: { targetGroupName } } : {};
    return isTold;
  });
  invoke.mockImplementation(async () => screens.push('compliance_sdk'));
  void openKyc();
  await settled();
  expect(screens).toEqual(seen);
  expect(showToastMessage).toHaveBeenCalledTimes(isTold ? 0 : 1);
});

beforeAll(() => {
  // One document after the other.
  const config = { ostraKycConfig: { parallelEnabledNew: false } };
  configEntries.set('rara_app_config', { config, brand: '', appType: '' });
});

const LANDING = 'OstraKYC_kycLandingScreen_Loaded';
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
])('%s with %j is known to the app as %j', async (event, data, names) => {
  const events = await getEventNameMapping(event, data);
  expect(events.map(({ MPF }) => MPF)).toEqual(names);
});

test('a bank account that was accepted is reported as a success', async () => {
  const report = async (data: Record<string, unknown>) =>
    (await getEventNameMapping('OstraKYC_bank_submit', data))[0]?.props?.status;
  expect(await report({ res: { status: { success: true } } })).toBe('success');
  expect(await report({ err: 'Timeout' })).toBe('failure');
});
