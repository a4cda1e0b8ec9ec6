/*
 * Runs `joinUpsell` with the real join checks against a mocked server and navigation, and counts
 * where a press ends: at the search screen, the add-cash screen or a toast. Each case differs in
 * what reloading the battle brings back.
 */
import { createJoinChecks } from '@app/battles/join/joinChecks';
import { navigate, resetToScreen } from '@app/navigation/actions';
import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { reloadBattles } from '@app/server/battles';
import { LOBBY_ACTIONS } from '@app/store/actions';
import type { Battle } from '@app/store/slices/cashGame';
import { get } from '@platform/core/http';
import { sendAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { joinUpsell } from './joinUpsell';

jest.mock('@app/navigation/actions');
jest.mock('@app/server/battles');
jest.mock('@platform/core/http');
jest.mock('@platform/core/utils/messages');

/**
 * The credits pay 4 of the fee of 5, which leaves 1 to add.
 */
const tile = {
  battleID: 5002,
  gameID: 300,
  entryValue: 5,
  walletType: WALLET_TYPE.DISCOUNT_CREDITS,
  walletApplied: 4,
  showCurrencyUsageModal: true,
  isInsufficientFund: true,
  addCashRequired: 1,
} as Battle;

// The second column holds the fields that the reload changes. An empty object is a successful
// reload with the same price, while undefined stands for a failed one.
test.each<[string, Partial<Battle> | undefined, object]>([
  ['joins if the money has arrived since', { isInsufficientFund: false }, { searches: 1 }],
  ['lets the server decide if the price can’t be loaded again', undefined, { searches: 1 }],
  ['opens the add-cash screen if money is missing', {}, { addsCash: 1 }],
  ['stops at a price that the player has not seen', { entryValue: 10 }, { toasts: 1 }],
])('an offered battle that credits pay in part: a press %s', async (_, reloaded, effects) => {
  // The counts would otherwise add up from case to case.
  jest.clearAllMocks();
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body: {} });
  const store = (battle: Battle) => sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [battle]);
  // Like a reload, this writes the battle to the lobby's list and returns whether it succeeded. A
  // failure stores the old tile again.
  jest.mocked(reloadBattles).mockImplementation(async () => {
    store({ ...tile, ...reloaded });
    return reloaded !== undefined;
  });
  store(tile);
  joinUpsell({
    tile,
    index: 0,
    source: '',
    runChecksBeforeJoin: createJoinChecks((question) => question?.onLocationValidated(true)),
    setIsLoading: () => {},
  });
  // `joinUpsell` returns nothing to await, so the test gives the asynchronous checks 200 ms to
  // finish.
  await new Promise((resolve) => setTimeout(resolve, 200));
  // The zeros make each case also prove that the other two outcomes did not occur.
  expect({
    searches: jest.mocked(resetToScreen).mock.calls.length,
    addsCash: jest.mocked(navigate).mock.calls.length,
    toasts: jest.mocked(ShowToast).mock.calls.length,
  }).toEqual({ searches: 0, addsCash: 0, toasts: 0, ...effects });
});
