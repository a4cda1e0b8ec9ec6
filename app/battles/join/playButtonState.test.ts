import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { chooseButtonContent, type FaceFacts, hasSufficientBalance } from './playButtonState';

const entry = {
  entryValue: 10,
  bonusAllowed: 2,
  walletType: WALLET_TYPE.BONUS,
  isInsufficientFund: false,
};
const purse = { depositBalance: 5, withdrawableBalance: 3, bonusBalance: 5, instantCash: 0 };

test.each([
  ['the allowed bonus fills the gap', entry, purse, false, true],
  ['a balance that has not come yet', entry, undefined, false, true],
  ['one rupee short', entry, { ...purse, depositBalance: 4 }, false, false],
  [
    'instant cash counts only when switched on',
    entry,
    { ...purse, depositBalance: 4, instantCash: 1 },
    false,
    false,
  ],
  ['instant cash switched on', entry, { ...purse, depositBalance: 4, instantCash: 1 }, true, true],
  [
    'paisa that add up',
    { ...entry, entryValue: 1, bonusAllowed: 0.1 },
    { ...purse, depositBalance: 0.7, withdrawableBalance: 0.2 },
    false,
    true,
  ],
  [
    'a free entry',
    { ...entry, entryValue: 0 },
    { ...purse, depositBalance: 0, withdrawableBalance: 0 },
    false,
    true,
  ],
  [
    'discount credits: the server says no',
    { ...entry, walletType: WALLET_TYPE.DISCOUNT_CREDITS, isInsufficientFund: true },
    purse,
    false,
    false,
  ],
])('balance: %s', (_, fee, balances, extraCash, expected) => {
  expect(hasSufficientBalance(fee, balances, extraCash)).toBe(expected);
});

const plain: FaceFacts = {
  freeLimitReached: false,
  isInstantContest: false,
  enableInstantButton: true,
  searchActiveOnCurrentTemplate: false,
  templateStatus: null,
  isScheduled: false,
  isLive: true,
};

test.each<[string, Partial<FaceFacts>, string]>([
  ['a battle', {}, 'standard'],
  ['no free games left', { freeLimitReached: true, isInstantContest: true }, 'limitReached'],
  ['an instant contest', { isInstantContest: true }, 'requestInstant'],
  [
    'somebody waits in it',
    { isInstantContest: true, templateStatus: 'Player waiting' },
    'standard',
  ],
  ['not open yet', { isInstantContest: true, isScheduled: true, isLive: false }, 'standard'],
  [
    'asked for already',
    { isInstantContest: true, searchActiveOnCurrentTemplate: true },
    'instantRequested',
  ],
])('face: %s', (_, change, expected) => {
  expect(chooseButtonContent({ ...plain, ...change })).toBe(expected);
});
