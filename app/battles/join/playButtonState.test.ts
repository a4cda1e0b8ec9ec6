import { chooseButtonContent, type PlayButtonState } from './playButtonState';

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
