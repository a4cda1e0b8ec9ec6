import { resetToHome } from '@app/navigation/actions';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { countWindow } from '@device/dialogs/openWindowCount';
import { showToast } from '@device/dialogs/toast';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { navigationRef } from '@device/screen/navigation';
import { setUserData } from '@platform/core/actions/auth';
import { ActionTypes } from '@platform/core/actions/profile';
import { registerAreas } from '@platform/core/area';
import { useChanges } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { get } from '@platform/core/http';
import { playerLifetime } from '@platform/core/lifetime';
import { openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import type { CallResult } from '@platform/core/reply';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dispatchAction, sendAction } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { initOstraKycCheck } from '@platform/kyc/kycCheck';
import {
  createNavigatorFactory,
  createStaticNavigation,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, render, renderHook } from '@testing-library/react-native';
import { createElement, Fragment, type ReactNode } from 'react';
import { SCREEN } from '../vocabulary';
import type { CheckRequest } from './checkRequest';
import { createFeeCheck } from './feeCheck';
import { createJoinChecks, type LocationQuestion } from './joinChecks';

jest.mock('@device/phone/appState');
const { leaveApp, returnToApp } = jest.requireMock('@device/phone/appState');

jest.mock('@device/screen/hardwareBack', () => ({
  onHardwareBack: jest.fn(() => ({ remove: jest.fn() })),
}));
jest.mock('@device/dialogs/toast');
jest.mock('@platform/kyc/kycCheck');
let mockIsFree = false;
jest.mock('@app/config/environment', () =>
  Object.create(jest.requireActual('@app/config/environment'), {
    IS_FREE_APP: { get: () => mockIsFree },
  }),
);
jest.mock('@platform/core/http', () => ({
  ...jest.requireActual('@platform/core/http'),
  get: jest.fn(),
}));

const successReply = (body: object = {}): CallResult => ({ success: true, status: 200, body });
const failedReply: CallResult = {
  success: false,
  error: { message: 'Network Error' },
  errorMessage: 'No internet',
  errorCode: 400,
};

/** The next replies of the server, by the last part of the URL. Each call removes one. */
let replies: Record<'cumulativeBuyInStatus' | 'blockStatus' | 'currentBalance', Reply[]>;
type Reply = CallResult | Promise<CallResult>;

const settled = () => new Promise(setImmediate);
const openDialog = () => rootStore.getState().dialog.type;

function createControl(change: Partial<CheckRequest> = {}) {
  let question: LocationQuestion | undefined;
  const runChecksBeforeJoin = createJoinChecks((shown) => {
    question = shown;
  });
  const control = {
    /** Id of the location check that is shown, if any. */
    locationCheckId: () => question?.id,
    answerLocation(isValid: boolean, status?: unknown) {
      question?.onLocationValidated(isValid, status);
      return settled();
    },
    continueLocationCheck: () => question?.onContinue(),
    closeLocationCheck() {
      question?.onBackPressedCallback();
      return settled();
    },
    isLoading: false,
    joins: 0,
    press() {
      runChecksBeforeJoin({
        gameID: 300,
        battleId: 5002,
        entryValue: 10,
        hasSufficientBalance: true,
        screen: SCREEN.CASH_GAME,
        setIsLoading: (isLoading) => {
          control.isLoading = isLoading;
        },
        onSuccess: () => {
          control.joins += 1;
        },
        ...change,
      });
      return settled();
    },
  };
  return control;
}

beforeAll(() => {
  registerAreas({ dialogs: { POPUP_PAYMENT_PROOF: jest.fn(), POPUP_KYC: jest.fn() } });
});

beforeEach(() => {
  jest.clearAllMocks();
  replies = { cumulativeBuyInStatus: [], blockStatus: [], currentBalance: [] };
  jest.mocked(get).mockImplementation((async ({ url }: { url: string }) => {
    const name = url.split('/').pop() as keyof typeof replies;
    return replies[name].shift() ?? successReply();
  }) as typeof get);
  dispatchAction(setUserData({ userId: 1 }));
});

test('a free battle starts without a location check; paid battles and all leagues wait for it', async () => {
  const free = createControl({ entryValue: 0 });
  await free.press();
  expect([free.joins, free.locationCheckId()]).toEqual([1, undefined]);

  // A league without a fee can still pay cash prizes.
  const freeLeague = createControl({ entryValue: 0, screen: SCREEN.TOURNAMENT });
  await freeLeague.press();
  expect(freeLeague.joins).toBe(0);
  expect(freeLeague.locationCheckId()).toBeDefined();

  const paid = createControl();
  await paid.press();
  await paid.closeLocationCheck();
  expect([paid.joins, paid.isLoading, paid.locationCheckId()]).toEqual([0, false, undefined]);

  await paid.press();
  expect([paid.joins, paid.isLoading]).toEqual([0, true]);
  expect(paid.locationCheckId()).toBeDefined();
  await paid.answerLocation(true);
  expect([paid.joins, paid.isLoading, paid.locationCheckId()]).toEqual([1, false, undefined]);
});

test.each<[string, Partial<typeof replies>, string | undefined]>([
  [
    'a block that needs a payment proof',
    { blockStatus: [successReply({ isJoinContestBlocked: true, showPaymentProof: true })] },
    'POPUP_PAYMENT_PROOF',
  ],
  [
    'a fee limit that needs an identity check',
    { cumulativeBuyInStatus: [successReply({ cumulativeBuyinKycPopup: true })] },
    'POPUP_KYC',
  ],
  ['a failed request for the block status', { blockStatus: [failedReply] }, undefined],
])('%s stops the join and hides the loader', async (_, newReplies, dialog) => {
  Object.assign(replies, newReplies);
  updateDialogAction('CONTEST_CONFIRMATION', { battleId: 7, source: '' });
  const control = createControl();
  await control.press();
  expect([control.joins, control.isLoading, control.locationCheckId()]).toEqual([
    0,
    false,
    undefined,
  ]);
  if (dialog) {
    expect(openDialog()).toBe(dialog);
    // Otherwise it would cover the screens to which the new dialog leads.
    expect(rootStore.getState().modal.name).toBe('NONE');
  } else {
    expect(showToast).toHaveBeenCalled();
  }
  updateDialogAction('NONE');
});

test('a player whose winnings require an identity check joins after completing it', async () => {
  replies.cumulativeBuyInStatus = [successReply({ cumulativeWinningKycPopup: true })];
  jest.mocked(initOstraKycCheck).mockResolvedValue();
  const control = createControl();
  await control.press();
  expect([control.locationCheckId(), control.isLoading]).toEqual([undefined, false]);
  // From now on, the KYC SDK handles the back button.
  expect(jest.mocked(onHardwareBack).mock.results.at(-1)?.value.remove).toHaveBeenCalled();
  const [, , , onComplete] = jest.mocked(initOstraKycCheck).mock.lastCall ?? [];
  onComplete?.();
  await settled();
  expect(control.locationCheckId()).toBeDefined();
});

test('unknown limits, and a block that no dialog explains, do not stop the join', async () => {
  replies.cumulativeBuyInStatus = [failedReply];
  replies.blockStatus = [successReply({ isJoinContestBlocked: true })];
  const control = createControl();
  await control.press();
  expect(control.locationCheckId()).toBeDefined();
});

test('a blocked internal user can join only free battles', async () => {
  const internalUserBlockScreens = [INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_CASH_GAME];
  dispatchAction(setUserData({ userId: 1, internalUser: true, internalUserBlockScreens }));
  const paid = createControl();
  await paid.press();
  expect([paid.locationCheckId(), paid.isLoading, openDialog()]).toEqual([
    undefined,
    false,
    'BLOCKED_INFO',
  ]);
  const free = createControl({ entryValue: 0 });
  await free.press();
  expect(free.joins).toBe(1);
});

test('a second press cancels the first, even if the first gets its reply later', async () => {
  let replyToFirst: (result: CallResult) => void = () => {};
  const late = new Promise<CallResult>((resolve) => {
    replyToFirst = resolve;
  });
  replies.cumulativeBuyInStatus = [late];
  const control = createControl({ entryValue: 0 });
  await control.press();
  await control.press();
  expect(control.joins).toBe(1);
  replyToFirst(successReply());
  await settled();
  expect(control.joins).toBe(1);
});

test.each(['a server check', 'the location check'])(
  'a press on another button cancels the first press during %s, and only the second one joins',
  async (stage) => {
    let replyToFirst: (result: CallResult) => void = () => {};
    if (stage === 'a server check') {
      replies.cumulativeBuyInStatus = [
        new Promise((resolve) => {
          replyToFirst = resolve;
        }),
      ];
    }
    const first = createControl();
    await first.press();
    const { remove } = jest.mocked(onHardwareBack).mock.results.at(-1)?.value ?? {};
    const second = createControl();
    await second.press();
    expect([first.isLoading, first.locationCheckId(), second.isLoading]).toEqual([
      false,
      undefined,
      true,
    ]);
    // From now on, the back button cancels only the second press.
    expect(remove).toHaveBeenCalled();
    replyToFirst(successReply());
    await settled();
    await second.answerLocation(true);
    expect([first.joins, second.joins, second.isLoading]).toEqual([0, 1, false]);
  },
);

test('the back button cancels a press during a server check, and the next press works', async () => {
  let reply: (result: CallResult) => void = () => {};
  const late = new Promise<CallResult>((resolve) => {
    reply = resolve;
  });
  replies.blockStatus = [late];
  const control = createControl({ entryValue: 0 });
  await control.press();
  expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).toBe(true);
  await settled();
  expect(control.isLoading).toBe(false);
  reply(successReply());
  await settled();
  expect(control.joins).toBe(0);
  await control.press();
  expect(control.joins).toBe(1);
});

test.each([
  ['a dialog that opened after the press', 'continues', 1],
  ['the dialog of the pressed button', 'is cancelled', 0],
])('when the player closes %s, the press %s', async (_, __, joins) => {
  const openSheet = () => updateDialogAction('CONTEST_CONFIRMATION', { battleId: 7, source: '' });
  let reply: (result: CallResult) => void = () => {};
  // Delays the second check, which starts while the dialog is open.
  replies.blockStatus = [
    new Promise((resolve) => {
      reply = resolve;
    }),
  ];
  const control = createControl({ entryValue: 0 });
  if (joins === 0) {
    openSheet();
  }
  const checks = control.press();
  if (joins === 1) {
    openSheet();
  }
  await checks;
  // The press doesn't handle the back button, because that closes the dialog.
  expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).not.toBe(true);
  updateDialogAction('NONE');
  reply(successReply());
  await settled();
  expect([control.joins, control.isLoading]).toEqual([joins, false]);
});

test('back closes a window that has opened after the press, and does not cancel the press', async () => {
  const control = createControl({ entryValue: 0 });
  const checks = control.press();
  countWindow(1);
  expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).toBe(false);
  countWindow(-1);
  await checks;
  expect(control.joins).toBe(1);
});

test('a lost lobby connection cancels the press, and a late reply opens no dialog', async () => {
  let reply: (result: CallResult) => void = () => {};
  replies.cumulativeBuyInStatus = [
    new Promise((resolve) => {
      reply = resolve;
    }),
  ];
  const control = createControl();
  await control.press();
  uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST);
  await settled();
  expect(control.isLoading).toBe(false);
  expect(showToast).toHaveBeenCalledWith(errorMessage.internetIssue, expect.anything());
  reply(successReply({ cumulativeBuyinKycPopup: true }));
  await settled();
  expect(openDialog()).not.toBe('POPUP_KYC');
});

test('in the free build, too few credits stop the join, and credits just won count', async () => {
  mockIsFree = true;
  const control = createControl({ entryValue: 5, hasSufficientBalance: false });
  const pressWith = async (dcsBl: number) => {
    dispatchAction({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance: { dcsBl } });
    await control.press();
    await control.answerLocation(true);
  };
  await pressWith(2);
  expect(control.joins).toBe(0);
  const text = 'You need more credits for this battle';
  expect(showToast).toHaveBeenLastCalledWith(text, expect.anything());
  await pressWith(5);
  expect(control.joins).toBe(1);
  mockIsFree = false;
});

/** Creates tabs without the library's views, which take long to compile on a busy machine. */
const createTabs = createNavigatorFactory((props: { children: ReactNode }) => {
  const tabs = useNavigationBuilder(TabRouter, props);
  const screens = tabs.state.routes.map(({ key }) => tabs.descriptors[key]?.render());
  return tabs.render(createElement(Fragment, null, ...screens));
});
const EmptyScreen = () => null;
const Navigation = createStaticNavigation(
  createTabs({
    screens: {
      GameDetails: createTabs({
        screens: { Lobby: EmptyScreen, MyWallet: EmptyScreen },
      }),
      AddCash: EmptyScreen,
      AddCashSuccess: EmptyScreen,
    },
  }),
);
const openNavigation = () =>
  render(createElement(Navigation, { ref: navigationRef, navigationInChildEnabled: true }));

test('a refund that the app has not loaded yet counts for the fee', async () => {
  replies.currentBalance = [successReply({ data: { dCBl: 10 } })];
  const control = createControl({
    hasSufficientBalance: false,
    findMissingMoney: () => 10 - rootStore.getState().profileStore.depositBalance,
  });
  await control.press();
  await control.answerLocation(true);
  expect([control.joins, rootStore.getState().modal.name]).toEqual([1, 'NONE']);
});

test('a balance that does not arrive delays the question about money by at most 10 s', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // Forgets the balance of the previous test.
  playerLifetime.end();
  replies.currentBalance = [new Promise(() => {})];
  const control = createControl({ hasSufficientBalance: false, findMissingMoney: () => 10 });
  await control.press();
  await control.answerLocation(true);
  expect([control.isLoading, rootStore.getState().modal.name]).toEqual([true, 'NONE']);
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  await settled();
  expect([control.isLoading, rootStore.getState().modal.name]).toEqual([false, 'LOW_BALANCE']);
  updateDialogAction('NONE');
  playerLifetime.end();
});

test('a price that was loaded again decides about the missing money and the credits to confirm', async () => {
  let missing = 10;
  const control = createControl({
    hasSufficientBalance: false,
    findMissingMoney: () => missing,
    async reloadPrice() {
      missing = 0;
      return { walletApplied: 4, confirmPayment: true };
    },
  });
  await control.press();
  await control.answerLocation(true);
  expect(rootStore.getState().modal).toMatchObject({
    name: 'CONFIRM_BATTLE_PAYMENT',
    info: { walletApplied: 4 },
  });
  updateDialogAction('NONE');
});

test.each([
  ['closes the payment screens is asked about credits then', 'Lobby', 'CONFIRM_BATTLE_PAYMENT'],
  ['goes to another screen is not asked about credits', 'MyWallet', 'NONE'],
])('a player who after a deposit %s', async (_, next, dialog) => {
  openNavigation();
  const goTo = (name: string) =>
    act(async () => {
      openRoute(name);
      await settled();
    });
  const shown = () => rootStore.getState().modal.name;
  const control = createControl({
    hasSufficientBalance: false,
    confirmPayment: true,
    walletApplied: 5,
  });
  // The offer to add cash replaces the dialog in which Play was pressed.
  updateDialogAction('CONTEST_CONFIRMATION', { battleId: 7, source: '' });
  await control.press();
  await control.answerLocation(true);
  const { onAddCashReturn } = rootStore.getState().modal.info as Actions;
  updateDialogAction('NONE');
  await goTo('AddCash');
  onAddCashReturn();
  await goTo('AddCashSuccess');
  expect(shown()).toBe('NONE');
  await goTo(next);
  expect(shown()).toBe(dialog);
  await goTo('Lobby');
  expect(shown()).toBe(dialog);
  expect(control.isLoading).toBe(false);
});

test.each([
  [
    'continues if the payment screen opens the home screen and then reports the deposit',
    600_000,
    1,
  ],
  ['ends if the player has come back from the payment hours later', 7_200_000, 0],
])('a join %s', async (_, absence, joins) => {
  openNavigation();
  const control = createControl({ hasSufficientBalance: false });
  await control.press();
  await control.answerLocation(true);
  const { onAddCashReturn } = rootStore.getState().modal.info as Actions;
  await act(async () => openRoute('AddCash'));
  leaveApp();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + absence);
  returnToApp();
  clock.mockRestore();
  await act(async () => {
    resetToHome();
    // The home screen has no tabs yet.
    onAddCashReturn();
  });
  await act(settled);
  expect(control.joins).toBe(joins);
});

test('a press is cancelled if the player opens another screen during a server check', async () => {
  let route = 'Lobby';
  const current = { isReady: () => true, getCurrentRoute: () => ({ name: route }) };
  jest.spyOn(KivoraPlatform, 'getnavigationRef').mockReturnValue({ current } as never);
  let reply: (result: CallResult) => void = () => {};
  replies.blockStatus = [
    new Promise((resolve) => {
      reply = resolve;
    }),
  ];
  const control = createControl({ entryValue: 0 });
  await control.press();
  route = 'MyWallet';
  reply(successReply());
  await settled();
  expect([control.joins, control.isLoading]).toEqual([0, false]);
  await control.press();
  expect(control.joins).toBe(1);
});

test.each([
  ['hours later, during a server check, is cancelled', 3_600_000, true, 0],
  ['hours later, during the location check, is cancelled', 3_600_000, false, 0],
  ['hours later, and continues the location check there, continues', 3_600_000, false, 1, true],
  ["a minute later, from the phone's settings, continues", 60_000, false, 1],
])(
  'the press of a player who returns to the app %s',
  async (_, absence, isServerLate, joins, pressesRetry = false) => {
    let answer = (_reply: CallResult) => {};
    const late = new Promise<CallResult>((resolve) => {
      answer = resolve;
    });
    replies.cumulativeBuyInStatus = isServerLate ? [late] : [];
    const control = createControl();
    await control.press();
    leaveApp();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + absence);
    returnToApp();
    clock.mockRestore();
    answer(failedReply);
    await settled();
    if (pressesRetry) {
      control.continueLocationCheck();
    }
    await control.answerLocation(true);
    expect([control.joins, control.isLoading]).toEqual([joins, false]);
  },
);

test('a change of the clock does not cancel the press of a player who stays in the app', async () => {
  const control = createControl();
  await control.press();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await control.answerLocation(true);
  clock.mockRestore();
  expect(control.joins).toBe(1);
});

test.each([
  ['the same fee starts at once', {}, [true, true], 'NONE'],
  ['a new fee starts only after a second press', { entryValue: 20 }, [undefined, true], 'NONE'],
  [
    'a new fee that credits pay in part asks first',
    { entryValue: 20, walletType: 1, walletApplied: 4, showCurrencyUsageModal: true },
    ['waiting'],
    'CONFIRM_BATTLE_PAYMENT',
  ],
  [
    'the same fee asks first if credits pay less of it',
    { walletApplied: 1 },
    ['waiting'],
    'CONFIRM_BATTLE_PAYMENT',
    { walletType: 1, walletApplied: 4, showCurrencyUsageModal: true },
  ],
])(
  'a search after a dialog: %s',
  async (_, change, results, dialog, credits: Partial<Battle> = {}) => {
    const store = (tile: object) =>
      sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [{ battleID: 5002, ...tile } as Battle]);
    updateDialogAction('NONE');
    store({ entryValue: 10, ...credits });
    const check = createFeeCheck(5002);
    store(change);
    for (const result of results) {
      expect(await Promise.race([check(), settled().then(() => 'waiting')])).toBe(result);
    }
    expect(rootStore.getState().modal.name).toBe(dialog);
    expect(showToast).toHaveBeenCalledTimes(results.filter((result) => !result).length);
    updateDialogAction('NONE');
  },
);

test('a match that is found during the checks cancels the press', async () => {
  const control = createControl();
  await control.press();
  const found = { status: MATCH_STATUS.MATCH_FOUND } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, found);
  await control.answerLocation(true);
  expect([control.joins, control.isLoading]).toEqual([0, false]);
  // After that match, the player can join the next battle.
  await control.press();
  await control.answerLocation(true);
  expect(control.joins).toBe(1);
});

test('joining a league does not end a running search for a contest', async () => {
  const contestDetails = { playerCount: 1 };
  const searching = { status: MATCH_STATUS.SEARCHING, contestDetails } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, searching);
  const entry = createControl({ screen: SCREEN.TOURNAMENT });
  await entry.press();
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_CONTEST_PLAYER_COUNT, 2);
  await entry.answerLocation(true);
  expect([entry.joins, rootStore.getState().gameSearch.status]).toEqual([1, 'SEARCHING']);
});

test.each([
  ['a location that is known to be restricted', undefined, true],
  ['an unknown location', { code: 3, message: 'Could not fetch location' }, false],
  ['an address that is not verified', { success: true, isRestricted: false }, false],
  ['an address in a restricted state', 'Banned address document', false],
])(
  '%s stops the join, and the next press checks the location again',
  async (_, status, showsToast) => {
    const control = createControl();
    await control.press();
    const firstLocationCheck = control.locationCheckId();
    await control.answerLocation(false, status);
    expect([control.joins, control.isLoading]).toEqual([0, false]);
    expect(jest.mocked(showToast).mock.calls).toHaveLength(showsToast ? 1 : 0);
    await control.press();
    expect(control.locationCheckId()).not.toBe(firstLocationCheck);
    await control.answerLocation(true);
    expect(control.joins).toBe(1);
  },
);

test('after a deposit, credits have to be confirmed, and again if fewer of them are left', async () => {
  registerAreas({
    lobbyDialogs: { LOW_BALANCE: jest.fn(), CONFIRM_BATTLE_PAYMENT: jest.fn() },
  });
  replies.currentBalance = [
    failedReply,
    ...[2, 2].map((dcsBl) => successReply({ data: { dcsBl } })),
  ];
  const control = createControl({
    hasSufficientBalance: false,
    confirmPayment: true,
    walletApplied: 5,
  });
  await control.press();
  await control.answerLocation(true);
  const modal = () => rootStore.getState().modal as { name: string; info: Actions };
  expect(modal().name).toBe('LOW_BALANCE');
  modal().info.onAddCashReturn();
  await settled();
  expect(modal().name).toBe('CONFIRM_BATTLE_PAYMENT');
  expect(modal().info.walletApplied).toBe(5);
  modal().info.onPlayClick();
  await settled();
  // The wallet could not be loaded, so the player can press again.
  expect([control.joins, modal().info.walletApplied]).toEqual([0, 5]);
  const changes = renderHook(useChanges).result;
  const before = changes.current;
  modal().info.onPlayClick();
  await act(settled);
  // Only 2 of the 5 credits are left.
  expect([control.joins, modal().info.walletApplied]).toEqual([0, 2]);
  // The dialog counts as new, so that a double tap doesn't confirm the new amount.
  expect(changes.current).toBeGreaterThan(before);
  modal().info.onPlayClick();
  await settled();
  expect([control.joins, modal().name]).toEqual([1, 'NONE']);
});

test.each([
  ['closed', () => updateDialogAction('NONE')],
  ['replaced', () => updateDialogAction('LOW_BALANCE', {})],
])('a credits dialog that is %s while the wallet is loading cancels the join', async (_, end) => {
  let reply: (result: CallResult) => void = () => {};
  replies.currentBalance = [
    new Promise((resolve) => {
      reply = resolve;
    }),
  ];
  const control = createControl({ confirmPayment: true, walletApplied: 5 });
  await control.press();
  await control.answerLocation(true);
  (rootStore.getState().modal.info as Actions).onPlayClick();
  await settled();
  end();
  reply(successReply({ data: { dcsBl: 5 } }));
  await settled();
  expect([control.joins, control.isLoading]).toEqual([0, false]);
});

test('credits with a rounding error are not confirmed twice', async () => {
  replies.currentBalance = [successReply({ data: { dcsBl: 0.7999999999999999 } })];
  const control = createControl({ confirmPayment: true, walletApplied: 0.8 });
  await control.press();
  await control.answerLocation(true);
  (rootStore.getState().modal.info as Actions).onPlayClick();
  await settled();
  expect(control.joins).toBe(1);
});

interface Actions {
  walletApplied?: number;
  onAddCashReturn(): void;
  onPlayClick(): void;
}
