import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { chooseButtonContent, hasSufficientBalance, type PlayButtonState } from './playButtonState';

const entry = {
  entryValue: 10,
  bonusAllowed: 2,
  walletType: WALLET_TYPE.BONUS,
  isInsufficientFund: false,
};
const wallet = { depositBalance: 5, withdrawableBalance: 3, bonusBalance: 5, instantCash: 0 };

test.each([
  ['the allowed bonus pays the rest of the fee', entry, wallet, false, true],
  ['an unknown balance relies on the server', entry, undefined, false, true],
  ['one rupee is missing', entry, { ...wallet, depositBalance: 4 }, false, false],
  [
    'instant cash does not count while it is switched off',
    entry,
    { ...wallet, depositBalance: 4, instantCash: 1 },
    false,
    false,
  ],
  [
    'instant cash counts while it is switched on',
    entry,
    { ...wallet, depositBalance: 4, instantCash: 1 },
    true,
    true,
  ],
  [
    'sums of paisa have no rounding errors',
    { ...entry, entryValue: 1, bonusAllowed: 0.1 },
    { ...wallet, depositBalance: 0.7, withdrawableBalance: 0.2 },
    false,
    true,
  ],
  [
    'a free battle needs no balance',
    { ...entry, entryValue: 0 },
    { ...wallet, depositBalance: 0, withdrawableBalance: 0 },
    false,
    true,
  ],
  [
    'for discount credits the server decides',
    { ...entry, walletType: WALLET_TYPE.DISCOUNT_CREDITS, isInsufficientFund: true },
    wallet,
    false,
    false,
  ],
])('sufficient balance: %s', (_, fee, balances, extraCash, expected) => {
  expect(hasSufficientBalance(fee, balances, extraCash)).toBe(expected);
});

const plain: PlayButtonState = {
  freeLimitReached: false,
  isInstantContest: false,
  enableInstantButton: true,
  searchActiveOnCurrentTemplate: false,
  templateStatus: null,
  isScheduled: false,
  isLive: true,
};

test.each<[string, Partial<PlayButtonState>, string]>([
  ['a battle shows its price', {}, 'standard'],
  [
    'a battle without free games left offers to add cash or to get the paid app',
    { freeLimitReached: true, isInstantContest: true },
    'limitReached',
  ],
  ['an instant contest offers to request a match', { isInstantContest: true }, 'requestInstant'],
  [
    'an instant contest with a waiting player shows its price',
    { isInstantContest: true, templateStatus: 'Player waiting' },
    'standard',
  ],
  [
    'an instant contest that is not open yet shows its price',
    { isInstantContest: true, isScheduled: true, isLive: false },
    'standard',
  ],
  [
    'an instant contest that the player is searching for says so',
    { isInstantContest: true, searchActiveOnCurrentTemplate: true },
    'instantRequested',
  ],
])('play button: %s', (_, change, expected) => {
  expect(chooseButtonContent({ ...plain, ...change })).toBe(expected);
});
