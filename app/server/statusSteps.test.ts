/*
 * Runs chooseSteps through a table of cases. A row holds a title, the fields that differ from a
 * base context, and the steps expected for it. The test body merges the row into the base and
 * compares whole arrays, so a row fixes the order of the steps as well as their choice.
 */
import { chooseSteps, type StatusContext, type StatusStep } from './statusSteps';

/**
 * Base of the cases: a row overrides only what it is about, so a row that sets just a status
 * describes a player in the lobby with nothing minimised.
 */
const inLobby: StatusContext = {
  status: 'IDLE',
  screen: 'other',
  isOtherSearch: false,
  minimised: undefined,
  isLeftGame: false,
  isNextGame: false,
};
/**
 * Without `as const` each status would widen to string, which Partial<StatusContext> doesn't
 * accept.
 */
const [IDLE_MESSAGE, SEARCHING, MATCH_FOUND, RESUME_GAME] = [
  { status: 'IDLE_MESSAGE' },
  { status: 'SEARCHING' },
  { status: 'MATCH_FOUND' },
  { status: 'RESUME_GAME' },
] as const;
const onTable = { screen: 'table' } as const;
const onSearch = { screen: 'search' } as const;

test.each<[string, Partial<StatusContext>, StatusStep[]]>([
  ['idle, in the lobby', {}, ['store']],
  [
    'idle, after the player has minimised the search',
    { minimised: 'this' },
    ['store', 'showEndMessage'],
  ],
  ['no opponent found, in the lobby', IDLE_MESSAGE, ['store', 'showEndMessage']],
  ['no opponent found, on the search screen', { ...IDLE_MESSAGE, ...onSearch }, ['store']],
  ['idle, at the table', onTable, ['notifyTable']],
  ['match cancelled, at the table', { ...IDLE_MESSAGE, ...onTable }, ['notifyTable', 'store']],
  ['searching, in the lobby', SEARCHING, ['store', 'openSearch']],
  [
    'searching, after the player has minimised this search',
    { ...SEARCHING, minimised: 'this' },
    ['store'],
  ],
  [
    'searching, after the player has minimised another search',
    { ...SEARCHING, minimised: 'other' },
    ['store', 'openSearch'],
  ],
  ['searching, on its search screen', { ...SEARCHING, ...onSearch }, ['store']],
  [
    'searching, on the screen of another search',
    { ...SEARCHING, ...onSearch, isOtherSearch: true },
    ['store', 'showSearchRunningToast', 'openSearch'],
  ],
  ['match found, in the lobby', MATCH_FOUND, ['store', 'openTable']],
  ['game running, in the lobby', RESUME_GAME, ['store', 'openTable']],
  [
    'game running that the app must not open by itself, in the lobby',
    { ...RESUME_GAME, isLeftGame: true },
    [],
  ],
  ['match found, on its search screen', { ...MATCH_FOUND, ...onSearch }, ['store']],
  [
    'match found, on the screen of another search',
    { ...MATCH_FOUND, ...onSearch, isOtherSearch: true },
    ['store', 'openTable'],
  ],
  ['game running, at its table', { ...RESUME_GAME, ...onTable }, ['store']],
  [
    'match found, while the table shows the result of the previous game',
    { ...MATCH_FOUND, ...onTable, isNextGame: true },
    ['store', 'openTable'],
  ],
])('the app chooses the right steps for: %s', (_, change, steps) => {
  // The later spread wins. "Match cancelled, at the table" becomes status IDLE_MESSAGE on screen
  // table, with the other four fields from inLobby, and has to give notifyTable before store.
  expect(chooseSteps({ ...inLobby, ...change })).toEqual(steps);
});
