/*
 * Runs handleGameEndUpsell with a mocked server that allows the first withdrawal, and checks that
 * the offer is shown and the wallet balance is requested once.
 */
import { USER_COHORT } from '@app/protocol/lobby/vocabulary';
import { fetchUpsellDetail } from '@app/server/battles';
import { getWalletBalance } from '@platform/account/profileApi';
import { handleGameEndUpsell } from './handleGameEndUpsell';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/server/battles');
jest.mock('@platform/account/profileApi');

test('the offer of a withdrawal loads the balance, because the prize may be newer', async () => {
  const data = { battleTileList: [], userCohort: USER_COHORT.OLD, firstWithdrawalAllowed: true };
  jest.mocked(fetchUpsellDetail).mockResolvedValue({ isError: false, message: undefined, data });
  // This promise never settles. The test can finish only because the handler starts the reload
  // without waiting for it.
  jest.mocked(getWalletBalance).mockReturnValue(new Promise(() => {}));
  const setShowFirstWithdrawal = jest.fn();
  await handleGameEndUpsell({
    resultType: 1,
    selfPlayerEndGameInfo: { winAmount: 18 },
    setUpsellBattleIds: jest.fn(),
    setShowFirstWithdrawal,
  });
  // The offer appears although the balance is still loading.
  expect(setShowFirstWithdrawal).toHaveBeenCalledWith(true);
  expect(getWalletBalance).toHaveBeenCalledTimes(1);
});
