import { resetToScreen } from '@app/navigation/actions';
import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { reloadBattles } from '@app/server/battles';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { playerMemory } from '@app/store/playerMemory';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { get } from '@platform/core/http';
import { sendAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { createJoinChecks } from './joinChecks';
import { startSearch } from './startSearch';

jest.mock('@app/navigation/actions');
jest.mock('@app/server/battles');
jest.mock('@platform/core/http');
jest.mock('@platform/core/utils/messages');

const tile = {
  battleID: 5002,
  gameID: 300,
  entryValue: 5,
  walletType: WALLET_TYPE.DISCOUNT_CREDITS,
  isInsufficientFund: true,
  addCashRequired: 5,
} as Battle;

const store = (change: Partial<Battle>) =>
  sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [{ ...tile, ...change }]);

const press = (shown: Partial<Battle> = {}) =>
  startSearch({
    tile: { ...tile, ...shown },
    report: { sufficientBalance: false, source: '', templateStatus: '', index: 0 },
    ignoreContestConfirmation: false,
    runChecksBeforeJoin: createJoinChecks((question) => question?.onLocationValidated(true)),
    setIsLoading: () => {},
  });

const credits = { showCurrencyUsageModal: true, walletApplied: 4 };

test.each<[string, Partial<Battle>, Partial<Battle>, object]>([
  ['starts the search at the same price', {}, {}, { searches: 1 }],
  ['stops at a price that the player has not seen', {}, { entryValue: 10 }, { toasts: 1 }],
  [
    'asks if the shown credits no longer pay a part of the price',
    credits,
    { walletApplied: 0 },
    { dialog: 'CONFIRM_BATTLE_PAYMENT' },
  ],
])('money that arrived a moment ago: Play %s', async (_, shown, reloaded, effects) => {
  jest.clearAllMocks();
  playerMemory.DontShowHowToPlay = true;
  jest.mocked(get).mockResolvedValue({ success: true, status: 200, body: {} });
  jest.mocked(reloadBattles).mockImplementation(async () => {
    store({ isInsufficientFund: false, addCashRequired: 0, ...reloaded });
    return true;
  });
  store(shown);
  press(shown);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect({
    searches: jest.mocked(resetToScreen).mock.calls.length,
    toasts: jest.mocked(ShowToast).mock.calls.length,
    dialog: rootStore.getState().modal.name,
  }).toEqual({ searches: 0, toasts: 0, dialog: 'NONE', ...effects });
});

test('a player who still lacks money is offered to add some, even if the balance does not arrive', async () => {
  jest.useFakeTimers();
  updateDialogAction('NONE');
  jest.mocked(get).mockImplementation(async ({ url }) => {
    if (url.includes('currentBalance')) {
      await new Promise(() => {});
    }
    return { success: true, status: 200, body: {} };
  });
  jest.mocked(reloadBattles).mockResolvedValue(true);
  store({});
  press();
  await jest.advanceTimersByTimeAsync(11_000);
  expect(rootStore.getState().modal.name).toBe('LOW_BALANCE');
  jest.useRealTimers();
});
