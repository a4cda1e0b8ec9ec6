import { chooseSteps, type StatusContext, type StatusStep } from './statusSteps';

const inLobby: StatusContext = {
  status: 'IDLE',
  screen: 'other',
  isOtherSearch: false,
  minimised: undefined,
  isLeftGame: false,
  isNextGame: false,
};
const [IDLE_MESSAGE, SEARCHING, MATCH_FOUND, RESUME_GAME] = [
  { status: 'IDLE_MESSAGE' },
  { status: 'SEARCHING' },
  { status: 'MATCH_FOUND' },
  { status: 'RESUME_GAME' },
] as const;
const onTable = { screen: 'table' } as const;
const onSearch = { screen: 'search' } as const;

test.each<[string, Partial<StatusContext>, StatusStep[]]>([
  ['nothing is searched', {}, ['store']],
  ['a search in the background was ended elsewhere', { minimised: 'this' }, ['store', 'tellOfEnd']],
  ['nobody was found meanwhile', IDLE_MESSAGE, ['store', 'tellOfEnd']],
  ['nobody was found, as the search itself shows', { ...IDLE_MESSAGE, ...onSearch }, ['store']],
  ['the game on the table is over', onTable, ['giveUpTable']],
  ['it was called off', { ...IDLE_MESSAGE, ...onTable }, ['giveUpTable', 'store']],
  ['a search runs', SEARCHING, ['store', 'openSearch']],
  ['it runs in the background', { ...SEARCHING, minimised: 'this' }, ['store']],
  ['another one does', { ...SEARCHING, minimised: 'other' }, ['store', 'openSearch']],
  ['it runs on screen', { ...SEARCHING, ...onSearch }, ['store']],
  [
    'another one runs than the one on screen',
    { ...SEARCHING, ...onSearch, isOtherSearch: true },
    ['store', 'sayThatSearchRuns', 'openSearch'],
  ],
  ['a match was found', MATCH_FOUND, ['store', 'openTable']],
  ['a game goes on', RESUME_GAME, ['store', 'openTable']],
  ['it is one that the player has left', { ...RESUME_GAME, isLeftGame: true }, []],
  ['the search on screen has found a match', { ...MATCH_FOUND, ...onSearch }, ['store']],
  [
    'another search has found one',
    { ...MATCH_FOUND, ...onSearch, isOtherSearch: true },
    ['store', 'openTable'],
  ],
  ['the table plays it', { ...RESUME_GAME, ...onTable }, ['store']],
  [
    'the table shows the result of the last one',
    { ...MATCH_FOUND, ...onTable, isNextGame: true },
    ['store', 'openTable'],
  ],
])('%s', (_, change, steps) => {
  expect(chooseSteps({ ...inLobby, ...change })).toEqual(steps);
});
