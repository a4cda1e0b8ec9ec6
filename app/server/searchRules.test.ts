import {
  applyStatus,
  CALL_LIFETIME_MS,
  isUnwanted,
  type Join,
  LEAVE_RETRY_MS,
  type Leave,
  NO_SEARCH,
  nextCall,
  type ReportedStatus,
  restore,
  type SearchIntent,
  type SearchState,
  toStored,
  withIntent,
  withLeave,
  withoutIntent,
  withoutLeave,
} from './searchRules';

const NOW = 100_000;
/** Battles. */
const [X, Y] = ['5002', '5003'];

const intent = (change: Partial<SearchIntent> = {}): SearchIntent => ({
  id: X,
  attempt: 1,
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
const state = (change: Partial<SearchState>): SearchState => ({ ...NO_SEARCH, ...change });
const NOTHING: ReportedStatus = { state: 'nothing' };
const SEARCHING: ReportedStatus = { state: 'searching', id: X };
const MATCHED: ReportedStatus = { state: 'matched', id: X };
const receive = (search: SearchState, status: Parameters<typeof applyStatus>[1], now = NOW) =>
  applyStatus(search, status, { now, attempt: 9 });

const lost = leave(X, { isLost: true });
const promised = join(X, { isRefundPromised: true });

test.each<[string, Partial<SearchState>, ReturnType<typeof nextCall>]>([
  ['nothing is known of the server', { intent: intent(), pendingJoins: [join()] }, undefined],
  [
    'a leave is out',
    { status: SEARCHING, pendingJoins: [join()], pendingLeaves: [leave()] },
    undefined,
  ],
  ['he wants nothing of what is searched', { status: SEARCHING, pendingJoins: [join()] }, 'leave'],
  [
    'he wants something else',
    { intent: intent({ id: Y }), status: SEARCHING, pendingJoins: [join()] },
    'leave',
  ],
  [
    'he cancels what is searched',
    { intent: intent({ stage: 'searching', isLeaving: true }), status: SEARCHING },
    'leaveByHand',
  ],
  [
    'a leave may still end his search',
    { intent: intent(), status: NOTHING, pendingLeaves: [lost] },
    undefined,
  ],
  [
    'it no longer can',
    {
      intent: intent(),
      status: NOTHING,
      pendingLeaves: [{ ...lost, sentAt: NOW - CALL_LIFETIME_MS }],
    },
    'join',
  ],
  [
    'a match that he is paid back for holds him',
    { intent: intent({ id: Y }), status: MATCHED, pendingJoins: [promised] },
    undefined,
  ],
  ['he is free', { intent: intent(), status: NOTHING }, 'join'],
  ['the last match is over', { intent: intent(), status: { state: 'matched', id: Y } }, 'join'],
  ['his join is out', { intent: intent({ stage: 'asked' }), status: NOTHING }, undefined],
  ['another phone searches', { status: SEARCHING }, undefined],
  ['he plays', { intent: intent({ stage: 'matched' }), status: MATCHED }, undefined],
])('%s', (_, search, call) => {
  expect(nextCall(state(search), NOW)).toBe(call);
});

test('a join that still arrives is declined after the next press, until its time is over', () => {
  const asked = state({
    intent: intent({ stage: 'asked' }),
    pendingJoins: [join()],
    status: NOTHING,
  });
  const other = withIntent(asked, intent({ id: Y, attempt: 2 }), NOW);
  expect(isUnwanted(receive(other, SEARCHING))).toBe(true);
  // Its search outlives its time; once the server has spoken of none, the next one is another's.
  const over = NOW + CALL_LIFETIME_MS;
  expect(isUnwanted(receive(other, SEARCHING, over))).toBe(true);
  const late = receive(receive(other, NOTHING, over), SEARCHING, over);
  expect([isUnwanted(late), late.intent]).toMatchObject([false, { id: X, attempt: 9 }]);
});

test('a leave that got lost is sent again once the server still searches some seconds later', () => {
  const left = withLeave(state({ pendingJoins: [join()], status: SEARCHING }), leave());
  const callAfter = (search: SearchState, ms: number) =>
    nextCall(receive(search, SEARCHING, NOW + ms), NOW + ms);
  expect([callAfter(left, 1500), callAfter(left, LEAVE_RETRY_MS)]).toEqual([undefined, 'leave']);
  // A server that hangs is not flooded.
  const twice = withLeave(left, leave());
  expect([callAfter(twice, LEAVE_RETRY_MS), callAfter(twice, 2 * LEAVE_RETRY_MS)]).toEqual([
    undefined,
    'leave',
  ]);
});

test('a word from before an accepted join does not end its search, the next one does', () => {
  const accepted = state({
    intent: intent({ stage: 'searching' }),
    pendingJoins: [join()],
    status: NOTHING,
  });
  const asking = receive(accepted, NOTHING);
  expect(asking).toMatchObject({ intent: accepted.intent, status: { state: 'unknown' } });
  expect(receive(asking, SEARCHING).intent).toEqual(accepted.intent);
  expect(receive(asking, NOTHING).intent).toBeUndefined();
});

test('who presses Play again for the same battle pays once, and plays what was promised back', () => {
  const gone = withoutIntent(
    state({ intent: intent({ stage: 'asked' }), pendingJoins: [join()] }),
    NOW,
    true,
  );
  expect(isUnwanted(receive(gone, MATCHED))).toBe(true);
  const again = receive(withIntent(gone, intent({ attempt: 2 }), NOW), MATCHED);
  expect([isUnwanted(again), again.intent]).toMatchObject([
    false,
    { attempt: 2, stage: 'matched' },
  ]);
});

test('a search that was begun on another phone is left when he says no to it here', () => {
  const followed = receive(state({}), { ...SEARCHING, canLeave: true });
  expect(nextCall(followed, NOW)).toBeUndefined();
  expect(nextCall(withoutIntent(followed, NOW), NOW)).toBe('leave');
});

test('the end of a search uses up the leave of this run, not one that was lost', () => {
  const search = state({ pendingJoins: [join()], pendingLeaves: [lost], status: SEARCHING });
  const own = leave();
  expect(receive(withLeave(search, own), NOTHING).pendingLeaves).toEqual([lost]);
  const answered = withoutLeave(withLeave(search, own), own, false);
  expect(receive(answered, NOTHING).pendingLeaves).toEqual([lost]);
  // Either of two may have been the one.
  const both = withLeave(withLeave(search, own), leave());
  expect(receive(both, NOTHING).pendingLeaves).toHaveLength(3);
});

test('a leave that fails late says nothing of another search, which can be left at once', () => {
  const old = leave(Y);
  const search = state({ pendingJoins: [join()], pendingLeaves: [old], status: SEARCHING });
  expect(nextCall(withoutLeave(search, old, undefined), NOW)).toBe('leave');
});

test('a "searching" status right after a confirmed leave counts only once it is repeated', () => {
  const sent = leave();
  const leaving = state({
    intent: intent({ stage: 'searching', isLeaving: true }),
    pendingJoins: [join(X, { isSeen: true })],
    status: SEARCHING,
  });
  const left = withoutLeave(withLeave(leaving, sent), sent, false);
  // A second leave could end the next search.
  expect(nextCall(receive(left, SEARCHING), NOW)).toBeUndefined();
  const again = withIntent(left, intent({ attempt: 2 }), NOW);
  const outdated = receive(again, SEARCHING);
  expect(outdated).toMatchObject({ intent: { stage: 'due' }, status: { state: 'unknown' } });
  expect(nextCall(receive(outdated, NOTHING), NOW)).toBe('join');
  // Another phone may have started a search for the same battle.
  expect(receive(outdated, SEARCHING).intent).toMatchObject({ attempt: 2, stage: 'searching' });
});

test('a match that is found all the same is played; a refused leave leaves the search as it was', () => {
  const leaving = state({
    intent: intent({ stage: 'searching', isLeaving: true }),
    status: SEARCHING,
  });
  expect(receive(leaving, MATCHED).intent).toMatchObject({ stage: 'matched', isLeaving: false });
  const sent = leave();
  const outcomes = [true, false, undefined].map(
    (goesOn) => withoutLeave(withLeave(leaving, sent), sent, goesOn).intent,
  );
  expect(outcomes).toMatchObject([{ isLeaving: false }, undefined, { isLeaving: true }]);
});

test.each<[string, Partial<SearchState>, ReturnType<typeof nextCall>]>([
  [
    'a search goes on',
    { intent: intent({ stage: 'searching' }), pendingJoins: [join()] },
    undefined,
  ],
  [
    'what was cancelled is left',
    { intent: intent({ stage: 'asked', isLeaving: true }), pendingJoins: [join()] },
    'leave',
  ],
  ['what waited for its join is given up', { intent: intent(), pendingJoins: [join()] }, 'leave'],
])('after a restart: %s', (_, search, call) => {
  const stored = JSON.parse(JSON.stringify(toStored(state(search), NOW)));
  const found = receive(restore(stored, NO_SEARCH, NOW, 5), SEARCHING);
  expect(nextCall(found, NOW)).toBe(call);
});
