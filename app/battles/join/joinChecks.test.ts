import { resetToHome } from '@app/navigation/actions';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { countWindow } from '@device/dialogs/openWindows';
import { showToast } from '@device/dialogs/toast';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { navigationRef } from '@device/screen/navigation';
import { setUserData } from '@platform/core/actions/auth';
import { ActionTypes } from '@platform/core/actions/profile';
import { join } from '@platform/core/area';
import { useChanges } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { get } from '@platform/core/http';
import { openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import type { CallResult } from '@platform/core/reply';
import { INTERNAL_USER_BLOCK_DIALOG_SOURCE } from '@platform/core/sentinels';
import { dispatchAction, sendAction } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { initOstraKycCheck } from '@platform/kyc/kycCheck';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStaticNavigation } from '@react-navigation/native';
import { act, render, renderHook } from '@testing-library/react-native';
import { createElement } from 'react';
import { SCREEN } from '../vocabulary';
import { type CheckRequest, createJoinChecks, type LocationQuestion } from './joinChecks';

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

const fine = (body: object = {}): CallResult => ({ success: true, status: 200, body });
const failed: CallResult = {
  success: false,
  error: { message: 'Network Error' },
  errorMessage: 'No internet',
  errorCode: 400,
};

/** What the server says next of the player's limits and his wallet; each call takes one. */
let answers: Record<'cumulativeBuyInStatus' | 'blockStatus' | 'currentBalance', Answer[]>;
type Answer = CallResult | Promise<CallResult>;

const settled = () => new Promise(setImmediate);
const openDialog = () => rootStore.getState().dialog.type;

function createControl(change: Partial<CheckRequest> = {}) {
  let question: LocationQuestion | undefined;
  const runChecksBeforeJoin = createJoinChecks((shown) => {
    question = shown;
  });
  const control = {
    /** The location check on screen, if any. */
    gate: () => question?.id,
    answerLocation(isValid: boolean, status?: unknown) {
      question?.onLocationValidated(isValid, status);
      return settled();
    },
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
  join({ dialogs: { POPUP_PAYMENT_PROOF: jest.fn(), POPUP_KYC: jest.fn() } });
});

beforeEach(() => {
  jest.clearAllMocks();
  answers = { cumulativeBuyInStatus: [], blockStatus: [], currentBalance: [] };
  jest.mocked(get).mockImplementation((async ({ url }: { url: string }) => {
    const name = url.split('/').pop() as keyof typeof answers;
    return answers[name].shift() ?? fine();
  }) as typeof get);
  dispatchAction(setUserData({ userId: 1 }));
});

test('only a free battle starts without a location check; others wait until it has passed', async () => {
  const free = createControl({ entryValue: 0 });
  await free.press();
  expect([free.joins, free.gate()]).toEqual([1, undefined]);

  // A free league pays out cash.
  const freeLeague = createControl({ entryValue: 0, screen: SCREEN.TOURNAMENT });
  await freeLeague.press();
  expect(freeLeague.joins).toBe(0);
  expect(freeLeague.gate()).toBeDefined();

  const paid = createControl();
  await paid.press();
  await paid.closeLocationCheck();
  expect([paid.joins, paid.isLoading, paid.gate()]).toEqual([0, false, undefined]);

  await paid.press();
  expect([paid.joins, paid.isLoading]).toEqual([0, true]);
  expect(paid.gate()).toBeDefined();
  await paid.answerLocation(true);
  expect([paid.joins, paid.isLoading, paid.gate()]).toEqual([1, false, undefined]);
});

test.each<[string, Partial<typeof answers>, string | undefined]>([
  [
    'barred until a payment is proved',
    { blockStatus: [fine({ isJoinContestBlocked: true, showPaymentProof: true })] },
    'POPUP_PAYMENT_PROOF',
  ],
  [
    'over the limit without an identity check',
    { cumulativeBuyInStatus: [fine({ cumulativeBuyinKycPopup: true })] },
    'POPUP_KYC',
  ],
  ['nobody answers whether the player is barred', { blockStatus: [failed] }, undefined],
])('%s: no join, and the button is free again', async (_, told, dialog) => {
  Object.assign(answers, told);
  const control = createControl();
  await control.press();
  expect([control.joins, control.isLoading, control.gate()]).toEqual([0, false, undefined]);
  if (dialog) {
    expect(openDialog()).toBe(dialog);
  } else {
    expect(showToast).toHaveBeenCalled();
  }
});

test('who has won much proves who he is, and the join then goes on', async () => {
  // Also when the app has just started, and doesn't know yet in which groups he is.
  answers.cumulativeBuyInStatus = [fine({ cumulativeWinningKycPopup: true })];
  jest.mocked(initOstraKycCheck).mockResolvedValue();
  const control = createControl();
  await control.press();
  expect([control.gate(), control.isLoading]).toEqual([undefined, false]);
  // The back button is the kit's.
  expect(jest.mocked(onHardwareBack).mock.results.at(-1)?.value.remove).toHaveBeenCalled();
  const [, , , onComplete] = jest.mocked(initOstraKycCheck).mock.lastCall ?? [];
  onComplete?.();
  await settled();
  expect(control.gate()).toBeDefined();
});

test('limits that nobody can tell, and a bar without a way out, are left to the server', async () => {
  answers.cumulativeBuyInStatus = [failed];
  answers.blockStatus = [fine({ isJoinContestBlocked: true })];
  const control = createControl();
  await control.press();
  expect(control.gate()).toBeDefined();
});

test('an internal user is kept out of paid battles only', async () => {
  const internalUserBlockScreens = [INTERNAL_USER_BLOCK_DIALOG_SOURCE.JOIN_CASH_GAME];
  dispatchAction(setUserData({ userId: 1, internalUser: true, internalUserBlockScreens }));
  const paid = createControl();
  await paid.press();
  expect([paid.gate(), paid.isLoading, openDialog()]).toEqual([undefined, false, 'BLOCKED_INFO']);
  const free = createControl({ entryValue: 0 });
  await free.press();
  expect(free.joins).toBe(1);
});

test('of two presses only the later one counts, however late the first is answered', async () => {
  let answerFirst: (result: CallResult) => void = () => {};
  const late = new Promise<CallResult>((resolve) => {
    answerFirst = resolve;
  });
  answers.cumulativeBuyInStatus = [late];
  const control = createControl({ entryValue: 0 });
  await control.press();
  await control.press();
  expect(control.joins).toBe(1);
  answerFirst(fine());
  await settled();
  expect(control.joins).toBe(1);
});

test('a join that passed ends the checks of all other buttons', async () => {
  const slow = createControl();
  await slow.press();
  const quick = createControl({ entryValue: 0 });
  await quick.press();
  await slow.answerLocation(true);
  expect([quick.joins, slow.joins, slow.isLoading]).toEqual([1, 0, false]);
});

test('going back while the server is asked takes the press back, and the next one counts', async () => {
  let answer: (result: CallResult) => void = () => {};
  const late = new Promise<CallResult>((resolve) => {
    answer = resolve;
  });
  answers.blockStatus = [late];
  const control = createControl({ entryValue: 0 });
  await control.press();
  expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).toBe(true);
  await settled();
  expect(control.isLoading).toBe(false);
  answer(fine());
  await settled();
  expect(control.joins).toBe(0);
  await control.press();
  expect(control.joins).toBe(1);
});

test.each([
  ['a dialog that opened after the press', 'goes on', 1],
  ['the dialog of the pressed button', 'is cancelled', 0],
])('when the player closes %s, the press %s', async (_, __, joins) => {
  const openSheet = () => updateDialogAction('CONTEST_CONFIRMATION', { battleId: 7, source: '' });
  let reply: (result: CallResult) => void = () => {};
  // The second check: it begins while the dialog is open.
  answers.blockStatus = [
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
  // The back button is left to the dialog.
  expect(jest.mocked(onHardwareBack).mock.lastCall?.[0]()).not.toBe(true);
  updateDialogAction('NONE');
  reply(fine());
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

test('a line that is lost while the server is asked ends the press, and what still comes is ignored', async () => {
  let answer: (result: CallResult) => void = () => {};
  answers.cumulativeBuyInStatus = [
    new Promise((resolve) => {
      answer = resolve;
    }),
  ];
  const control = createControl();
  await control.press();
  uiEventEmitter.emit(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST);
  await settled();
  expect(control.isLoading).toBe(false);
  expect(showToast).toHaveBeenCalledWith(errorMessage.internetIssue, expect.anything());
  answer(fine({ cumulativeBuyinKycPopup: true }));
  await settled();
  expect(openDialog()).not.toBe('POPUP_KYC');
});

test('who has too few credits is told before the search; what he has just won counts', async () => {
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

const EmptyScreen = () => null;
const Navigation = createStaticNavigation(
  createBottomTabNavigator({
    screens: {
      GameDetails: createBottomTabNavigator({
        screens: { Lobby: EmptyScreen, MyWallet: EmptyScreen },
      }),
      AddCash: EmptyScreen,
      AddCashSuccess: EmptyScreen,
    },
  }),
);
const openNavigation = () =>
  render(createElement(Navigation, { ref: navigationRef, navigationInChildEnabled: true }));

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

test('a join continues if the payment screen opens the home screen and then reports the deposit', async () => {
  openNavigation();
  const control = createControl({ hasSufficientBalance: false });
  await control.press();
  await control.answerLocation(true);
  const { onAddCashReturn } = rootStore.getState().modal.info as Actions;
  await act(async () => openRoute('AddCash'));
  await act(async () => {
    resetToHome();
    // The home screen has no tabs yet.
    onAddCashReturn();
  });
  await act(settled);
  expect(control.joins).toBe(1);
});

test('who has gone to another screen while the server is asked joins nothing there', async () => {
  let route = 'Lobby';
  const current = { isReady: () => true, getCurrentRoute: () => ({ name: route }) };
  jest.spyOn(KivoraPlatform, 'getnavigationRef').mockReturnValue({ current } as never);
  let answer: (result: CallResult) => void = () => {};
  answers.blockStatus = [
    new Promise((resolve) => {
      answer = resolve;
    }),
  ];
  const control = createControl({ entryValue: 0 });
  await control.press();
  route = 'MyWallet';
  answer(fine());
  await settled();
  expect([control.joins, control.isLoading]).toEqual([0, false]);
  await control.press();
  expect(control.joins).toBe(1);
});

test('a match that the server reports during the checks is not left for another', async () => {
  const control = createControl();
  await control.press();
  const found = { status: MATCH_STATUS.MATCH_FOUND } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, found);
  await control.answerLocation(true);
  expect([control.joins, control.isLoading]).toEqual([0, false]);
  // From the result of that match the next press leads on.
  await control.press();
  await control.answerLocation(true);
  expect(control.joins).toBe(1);
});

test('a league’s entry is bought beside a search for a contest, which goes on', async () => {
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
  ['a place that is known to be barred', undefined, true],
  ['a place that could not be found', { code: 3, message: 'Could not fetch location' }, false],
  ['an address to be verified first', { success: true, isRestricted: false }, false],
  ['an address in a barred state', 'Banned address document', false],
])('%s ends the join; the next press asks anew', async (_, status, isToldHere) => {
  const control = createControl();
  await control.press();
  const firstGate = control.gate();
  await control.answerLocation(false, status);
  expect([control.joins, control.isLoading]).toEqual([0, false]);
  expect(jest.mocked(showToast).mock.calls).toHaveLength(isToldHere ? 1 : 0);
  await control.press();
  expect(control.gate()).not.toBe(firstGate);
  await control.answerLocation(true);
  expect(control.joins).toBe(1);
});

test('a short balance waits for a deposit, the use of credits for a yes that still holds', async () => {
  join({
    lobbyDialogs: { LOW_BALANCE: jest.fn(), CONFIRM_BATTLE_PAYMENT: jest.fn() },
  });
  answers.currentBalance = [failed, ...[2, 2].map((dcsBl) => fine({ data: { dcsBl } }))];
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
  // Nobody can tell what is in the wallet: he may press once more.
  expect([control.joins, modal().info.walletApplied]).toEqual([0, 5]);
  const changes = renderHook(useChanges).result;
  const before = changes.current;
  modal().info.onPlayClick();
  await act(settled);
  // The rest of the credits has gone meanwhile.
  expect([control.joins, modal().info.walletApplied]).toEqual([0, 2]);
  // A second tap was meant for the sum before.
  expect(changes.current).toBeGreaterThan(before);
  modal().info.onPlayClick();
  await settled();
  expect([control.joins, modal().name]).toEqual([1, 'NONE']);
});

test.each([
  ['closed', () => updateDialogAction('NONE')],
  ['replaced by another', () => updateDialogAction('LOW_BALANCE', {})],
])('a question that is %s while the wallet is asked is a no', async (_, end) => {
  let answer: (result: CallResult) => void = () => {};
  answers.currentBalance = [
    new Promise((resolve) => {
      answer = resolve;
    }),
  ];
  const control = createControl({ confirmPayment: true, walletApplied: 5 });
  await control.press();
  await control.answerLocation(true);
  (rootStore.getState().modal.info as Actions).onPlayClick();
  await settled();
  end();
  answer(fine({ data: { dcsBl: 5 } }));
  await settled();
  expect([control.joins, control.isLoading]).toEqual([0, false]);
});

interface Actions {
  walletApplied?: number;
  onAddCashReturn(): void;
  onPlayClick(): void;
}
