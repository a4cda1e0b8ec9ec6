import {
  giveUp,
  isDeclined,
  type Join,
  LEAVE_PATIENCE,
  type Leave,
  LONGEST_CALL,
  leaveOver,
  leaveSent,
  NO_SEARCH,
  nextCall,
  restore,
  type Search,
  takeWord,
  toStored,
  type Wish,
  type Word,
  want,
} from './searchRules';

const NOW = 100_000;
/** Battles. */
const [X, Y] = ['5002', '5003'];

const wish = (change: Partial<Wish> = {}): Wish => ({
  id: X,
  press: 1,
  stage: 'due',
  isLeaving: false,
  canLeave: true,
  ...change,
});
const join = (battleId = X, change: Partial<Join> = {}): Join => ({
  battleId,
  sentAt: NOW,
  isSeen: false,
  isRefundPromised: false,
  ...change,
});
const leave = (battleId = X, change: Partial<Leave> = {}): Leave => ({
  battleId,
  sentAt: NOW,
  isLost: false,
  ...change,
});
const state = (change: Partial<Search>): Search => ({ ...NO_SEARCH, ...change });
const NOTHING: Word = { says: 'nothing' };
const SEARCHING: Word = { says: 'searching', id: X };
const MATCHED: Word = { says: 'matched', id: X };
const hear = (search: Search, word: Parameters<typeof takeWord>[1], now = NOW) =>
  takeWord(search, word, { now, press: 9 });

const lost = leave(X, { isLost: true });
const promised = join(X, { isRefundPromised: true });

test.each<[string, Partial<Search>, ReturnType<typeof nextCall>]>([
  ['nothing is known of the server', { wish: wish(), joins: [join()] }, undefined],
  ['a leave is out', { word: SEARCHING, joins: [join()], leaves: [leave()] }, undefined],
  ['he wants nothing of what is searched', { word: SEARCHING, joins: [join()] }, 'leave'],
  ['he wants something else', { wish: wish({ id: Y }), word: SEARCHING, joins: [join()] }, 'leave'],
  [
    'he cancels what is searched',
    { wish: wish({ stage: 'searching', isLeaving: true }), word: SEARCHING },
    'leaveByHand',
  ],
  ['a leave may still end his search', { wish: wish(), word: NOTHING, leaves: [lost] }, undefined],
  [
    'it no longer can',
    { wish: wish(), word: NOTHING, leaves: [{ ...lost, sentAt: NOW - LONGEST_CALL }] },
    'join',
  ],
  [
    'a match that he is paid back for holds him',
    { wish: wish({ id: Y }), word: MATCHED, joins: [promised] },
    undefined,
  ],
  ['he is free', { wish: wish(), word: NOTHING }, 'join'],
  ['the last match is over', { wish: wish(), word: { says: 'matched', id: Y } }, 'join'],
  ['his join is out', { wish: wish({ stage: 'asked' }), word: NOTHING }, undefined],
  ['another phone searches', { word: SEARCHING }, undefined],
  ['he plays', { wish: wish({ stage: 'matched' }), word: MATCHED }, undefined],
])('%s', (_, search, call) => {
  expect(nextCall(state(search), NOW)).toBe(call);
});

test('a join that still arrives is declined after the next press, until its time is over', () => {
  const asked = state({ wish: wish({ stage: 'asked' }), joins: [join()], word: NOTHING });
  const other = want(asked, wish({ id: Y, press: 2 }), NOW);
  expect(isDeclined(hear(other, SEARCHING))).toBe(true);
  // Its search outlives its time; once the server has spoken of none, the next one is another's.
  const over = NOW + LONGEST_CALL;
  expect(isDeclined(hear(other, SEARCHING, over))).toBe(true);
  const late = hear(hear(other, NOTHING, over), SEARCHING, over);
  expect([isDeclined(late), late.wish]).toMatchObject([false, { id: X, press: 9 }]);
});

test('a leave that got lost is sent again once the server still searches some seconds later', () => {
  const left = leaveSent(state({ joins: [join()], word: SEARCHING }), leave());
  const callAfter = (search: Search, ms: number) =>
    nextCall(hear(search, SEARCHING, NOW + ms), NOW + ms);
  expect([callAfter(left, 1500), callAfter(left, LEAVE_PATIENCE)]).toEqual([undefined, 'leave']);
  // A server that hangs is not flooded.
  const twice = leaveSent(left, leave());
  expect([callAfter(twice, LEAVE_PATIENCE), callAfter(twice, 2 * LEAVE_PATIENCE)]).toEqual([
    undefined,
    'leave',
  ]);
});

test('a word from before an accepted join does not end its search, the next one does', () => {
  const accepted = state({ wish: wish({ stage: 'searching' }), joins: [join()], word: NOTHING });
  const asking = hear(accepted, NOTHING);
  expect(asking).toMatchObject({ wish: accepted.wish, word: { says: 'unknown' } });
  expect(hear(asking, SEARCHING).wish).toEqual(accepted.wish);
  expect(hear(asking, NOTHING).wish).toBeUndefined();
});

test('who presses Play again for the same battle pays once, and plays what was promised back', () => {
  const gone = giveUp(state({ wish: wish({ stage: 'asked' }), joins: [join()] }), NOW, true);
  expect(isDeclined(hear(gone, MATCHED))).toBe(true);
  const again = hear(want(gone, wish({ press: 2 }), NOW), MATCHED);
  expect([isDeclined(again), again.wish]).toMatchObject([false, { press: 2, stage: 'matched' }]);
});

test('a search that was begun on another phone is left when he says no to it here', () => {
  const followed = hear(state({}), { ...SEARCHING, canLeave: true });
  expect(nextCall(followed, NOW)).toBeUndefined();
  expect(nextCall(giveUp(followed, NOW), NOW)).toBe('leave');
});

test('the end of a search uses up the leave of this run, not one that was lost', () => {
  const search = state({ joins: [join()], leaves: [lost], word: SEARCHING });
  const own = leave();
  expect(hear(leaveSent(search, own), NOTHING).leaves).toEqual([lost]);
  const answered = leaveOver(leaveSent(search, own), own, false);
  expect(hear(answered, NOTHING).leaves).toEqual([lost]);
  // Either of two may have been the one.
  const both = leaveSent(leaveSent(search, own), leave());
  expect(hear(both, NOTHING).leaves).toHaveLength(3);
});

test('a leave that fails late says nothing of another search, which can be left at once', () => {
  const old = leave(Y);
  const search = state({ joins: [join()], leaves: [old], word: SEARCHING });
  expect(nextCall(leaveOver(search, old, undefined), NOW)).toBe('leave');
});

test('a match that is found all the same is played; a refused leave leaves the search as it was', () => {
  const leaving = state({ wish: wish({ stage: 'searching', isLeaving: true }), word: SEARCHING });
  expect(hear(leaving, MATCHED).wish).toMatchObject({ stage: 'matched', isLeaving: false });
  const sent = leave();
  const outcomes = [true, false, undefined].map(
    (goesOn) => leaveOver(leaveSent(leaving, sent), sent, goesOn).wish,
  );
  expect(outcomes).toMatchObject([{ isLeaving: false }, undefined, { isLeaving: true }]);
});

test.each<[string, Partial<Search>, ReturnType<typeof nextCall>]>([
  ['a search goes on', { wish: wish({ stage: 'searching' }), joins: [join()] }, undefined],
  [
    'what was cancelled is left',
    { wish: wish({ stage: 'asked', isLeaving: true }), joins: [join()] },
    'leave',
  ],
  ['what waited for its join is given up', { wish: wish(), joins: [join()] }, 'leave'],
])('after a restart: %s', (_, search, call) => {
  const stored = JSON.parse(JSON.stringify(toStored(state(search), NOW)));
  const found = hear(restore(stored, NO_SEARCH, NOW, 5), SEARCHING);
  expect(nextCall(found, NOW)).toBe(call);
});
