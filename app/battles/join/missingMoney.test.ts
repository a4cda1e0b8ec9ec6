import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import { missingMoney } from './missingMoney';

const entry = {
  entryValue: 10,
  bonusAllowed: 2,
  walletType: WALLET_TYPE.BONUS,
  isInsufficientFund: true,
  addCashRequired: 7,
};
const wallet = { depositBalance: 5, withdrawableBalance: 3, bonusBalance: 5, instantCash: 0 };
const poorer = { ...wallet, depositBalance: 4 };

test.each<[string, object, object | undefined, boolean, number]>([
  ['nothing if the allowed bonus pays the rest of the fee', {}, wallet, false, 0],
  ['the missing rupee', {}, poorer, false, 1],
  ['the server’s amount while the balance is unknown', {}, undefined, false, 7],
  [
    'the server’s amount for credits, in whole paisa',
    { walletType: WALLET_TYPE.DISCOUNT_CREDITS, addCashRequired: Math.fround(4.2) },
    wallet,
    false,
    4.2,
  ],
  ['nothing for a free battle', { entryValue: 0 }, poorer, false, 0],
  ['a rupee if instant cash is switched off', {}, { ...poorer, instantCash: 1 }, false, 1],
  ['nothing if instant cash is switched on', {}, { ...poorer, instantCash: 1 }, true, 0],
  [
    'nothing for sums with rounding errors',
    { entryValue: 1, bonusAllowed: 0.1 },
    { ...wallet, depositBalance: 0.7, withdrawableBalance: 0.2 },
    false,
    0,
  ],
])('the player lacks %s', (_, change, balances, extraCashEnabled, expected) => {
  const settings = { ...ConfigUtils.getRaraAppConfig(), extraCashEnabled };
  jest.spyOn(ConfigUtils, 'getRaraAppConfig').mockReturnValue(settings);
  const profileStore = {
    ...rootStore.getState().profileStore,
    balanceFetched: balances !== undefined,
    ...balances,
  };
  expect(missingMoney({ profileStore }, { ...entry, ...change })).toBe(expected);
});
