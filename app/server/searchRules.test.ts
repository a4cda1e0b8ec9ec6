/*
 * Builds small search records by hand, passes them through the pure rules and checks which call
 * comes next or what is left of the record. Time is an argument, so no timers or mocks are needed:
 * a later moment is just `NOW` plus some milliseconds. The rules return new records instead of
 * changing the old ones, so several tests branch from one intermediate record into different
 * outcomes. The two tables cover single decisions and restarts, while the other tests chain a
 * player's actions, ended calls and server statuses in the order in which they would happen.
 */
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
/** Ids of two battles. */
const [X, Y] = ['5002', '5003'];

/**
 * The defaults describe a plain battle just after a press on Play. A test names only what differs,
 * so a new default here changes the meaning of many cases.
 */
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
/**
 * Each call returns a new object, and `withoutLeave` finds the leave by reference. A test that
 * ends a leave must therefore keep the object it passed to `withLeave`; an equal copy would remove
 * nothing.
 */
const leave = (battleId = X, change: Partial<Leave> = {}): Leave => ({
  battleId,
  sentAt: NOW,
  isLost: false,
  ...change,
});
/**
 * Fields that are left out come from `NO_SEARCH`, so a record without a `status` is in the state
 * `unknown`, for which `nextCall` returns no call.
 */
const state = (change: Partial<SearchState>): SearchState => ({ ...NO_SEARCH, ...change });
const NOTHING: ReportedStatus = { state: 'nothing' };
const SEARCHING: ReportedStatus = { state: 'searching', id: X };
const MATCHED: ReportedStatus = { state: 'matched', id: X };
/**
 * Attempt 9 is used only if the status creates a new intent. So a 9 in a result means that the
 * search was taken over from the server, and 1 or 2 that the player's own intent was kept.
 */
const receive = (search: SearchState, status: Parameters<typeof applyStatus>[1], now = NOW) =>
  applyStatus(search, status, { now, attempt: 9 });

/**
 * A lost leave still blocks a join for its battle, but doesn't count towards the retry delay,
 * because `isOwnFor` skips it.
 */
const lost = leave(X, { isLost: true });
const promised = join(X, { isRefundPromised: true });

// These statuses have no `receivedAt`, which `nextCall` reads as 0. In the second case 0 - 100000
// is below the retry delay, so no further leave is sent. The lifetime has an exclusive end: a
// leave sent exactly `CALL_LIFETIME_MS` ago no longer blocks the join.
test.each<[string, Partial<SearchState>, ReturnType<typeof nextCall>]>([
  ['the status is unknown', { intent: intent(), pendingJoins: [join()] }, undefined],
  [
    'a leave for the reported search was just sent',
    { status: SEARCHING, pendingJoins: [join()], pendingLeaves: [leave()] },
    undefined,
  ],
  [
    'the player has dropped the reported search',
    { status: SEARCHING, pendingJoins: [join()] },
    'leave',
  ],
  [
    'the player wants another battle than the reported one',
    { intent: intent({ id: Y }), status: SEARCHING, pendingJoins: [join()] },
    'leave',
  ],
  [
    'the player is cancelling the reported search',
    { intent: intent({ stage: 'searching', isLeaving: true }), status: SEARCHING },
    'leaveByHand',
  ],
  [
    'a pending leave could end the next search for this battle',
    { intent: intent(), status: NOTHING, pendingLeaves: [lost] },
    undefined,
  ],
  [
    'the leave is too old to take effect',
    {
      intent: intent(),
      status: NOTHING,
      pendingLeaves: [{ ...lost, sentAt: NOW - CALL_LIFETIME_MS }],
    },
    'join',
  ],
  [
    'the server reports a match whose refund was promised',
    { intent: intent({ id: Y }), status: MATCHED, pendingJoins: [promised] },
    undefined,
  ],
  ['the server reports no search', { intent: intent(), status: NOTHING }, 'join'],
  [
    'the server still reports the match of the last game',
    { intent: intent(), status: { state: 'matched', id: Y } },
    'join',
  ],
  ['the join was already sent', { intent: intent({ stage: 'asked' }), status: NOTHING }, undefined],
  ['another phone has started the reported search', { status: SEARCHING }, undefined],
  [
    'the player is in a match',
    { intent: intent({ stage: 'matched' }), status: MATCHED },
    undefined,
  ],
])('the next call is correct if %s', (_, search, call) => {
  expect(nextCall(state(search), NOW)).toBe(call);
});

test('a late search for the previous battle is unwanted until its join has expired and no search is reported', () => {
  const asked = state({
    intent: intent({ stage: 'asked' }),
    pendingJoins: [join()],
    status: NOTHING,
  });
  // The join for X stays in the record although the intent is now for Y. It is what marks a later
  // search for X as unwanted.
  const other = withIntent(asked, intent({ id: Y, attempt: 2 }), NOW);
  expect(isUnwanted(receive(other, SEARCHING))).toBe(true);
  // The search may last longer than its join. But after a status without a search, the next search for
  // this battle is from another phone.
  const over = NOW + CALL_LIFETIME_MS;
  expect(isUnwanted(receive(other, SEARCHING, over))).toBe(true);
  // At `over` the unseen join has expired, so "nothing" removes it. With no join left for X, the
  // next status replaces the intent for Y with a new one for X.
  const late = receive(receive(other, NOTHING, over), SEARCHING, over);
  expect([isUnwanted(late), late.intent]).toMatchObject([false, { id: X, attempt: 9 }]);
});

test('a leave is repeated if the server still reports the search some seconds later', () => {
  const left = withLeave(state({ pendingJoins: [join()], status: SEARCHING }), leave());
  // The status has to be received again at the later time, because the delay runs from the sending
  // of the leave to `receivedAt`, not to the `now` of `nextCall`.
  const callAfter = (search: SearchState, ms: number) =>
    nextCall(receive(search, SEARCHING, NOW + ms), NOW + ms);
  expect([callAfter(left, 1500), callAfter(left, LEAVE_RETRY_MS)]).toEqual([undefined, 'leave']);
  // With two pending leaves the next one waits longer, because the server may just be slow.
  const twice = withLeave(left, leave());
  // Both leaves were sent at `NOW`, so the delay is 2 * 3000 = 6000 ms. A status after 3000 ms is
  // too early, and one after exactly 6000 ms is enough.
  expect([callAfter(twice, LEAVE_RETRY_MS), callAfter(twice, 2 * LEAVE_RETRY_MS)]).toEqual([
    undefined,
    'leave',
  ]);
});

test('after an accepted join, the first "nothing" does not end the search, but the second does', () => {
  const accepted = state({
    intent: intent({ stage: 'searching' }),
    pendingJoins: [join()],
    status: NOTHING,
  });
  // The state changes from `nothing` to `unknown`, and this is how the record remembers that one
  // "nothing" was already passed over.
  const asking = receive(accepted, NOTHING);
  expect(asking).toMatchObject({ intent: accepted.intent, status: { state: 'unknown' } });
  expect(receive(asking, SEARCHING).intent).toEqual(accepted.intent);
  expect(receive(asking, NOTHING).intent).toBeUndefined();
});

test('the end of a leave for another battle does not make the first "nothing" after a join count', () => {
  const old = leave(Y);
  // The leave may end before or after the server accepts the join, so both stages must keep the
  // state `nothing`. With `unknown`, the next "nothing" would count and drop the intent.
  for (const stage of ['asked', 'searching'] as const) {
    const joined = state({
      intent: intent({ stage }),
      pendingJoins: [join()],
      pendingLeaves: [old],
      status: NOTHING,
    });
    const { intent: asked, ...rest } = withoutLeave(joined, old, undefined);
    const accepted = { ...rest, intent: asked && { ...asked, stage: 'searching' as const } };
    expect(receive(accepted, NOTHING).intent).toBeDefined();
  }
});

test('a second press on Play uses the search of the first join, even if its refund was promised', () => {
  const gone = withoutIntent(
    state({ intent: intent({ stage: 'asked' }), pendingJoins: [join()] }),
    NOW,
    true,
  );
  expect(isUnwanted(receive(gone, MATCHED))).toBe(true);
  // The join has not been seen yet, so `withIntent` takes back the promise of a refund at once and
  // the match is accepted directly.
  const again = receive(withIntent(gone, intent({ attempt: 2 }), NOW), MATCHED);
  expect([isUnwanted(again), again.intent]).toMatchObject([
    false,
    { attempt: 2, stage: 'matched' },
  ]);
});

test('a match of a dropped search is played if its leave has failed and the player has pressed Play again', () => {
  const running = state({
    intent: intent({ stage: 'searching' }),
    pendingJoins: [join(X, { isSeen: true })],
    status: SEARCHING,
  });
  const failed = leave();
  const gone = withoutLeave(
    withLeave(withoutIntent(running, NOW, true), failed),
    failed,
    undefined,
  );
  // Here the join was already seen, so `withIntent` keeps the promise. The "searching" status
  // clears it; if the match came without that step, it would still be unwanted.
  const again = receive(withIntent(gone, intent({ attempt: 2 }), NOW), SEARCHING);
  const found = receive(again, MATCHED);
  expect([isUnwanted(found), found.intent]).toMatchObject([
    false,
    { attempt: 2, stage: 'matched' },
  ]);
});

test('a search from another phone is left if the player drops it here', () => {
  const followed = receive(state({}), { ...SEARCHING, canLeave: true });
  expect(nextCall(followed, NOW)).toBeUndefined();
  // There was no join for this search, and `isUnwanted` looks for one. `withoutIntent` adds it,
  // but only because the status above came with `canLeave`.
  expect(nextCall(withoutIntent(followed, NOW), NOW)).toBe('leave');
});

test('the end of a search removes the pending leave of this run, not one from before a restart', () => {
  const search = state({ pendingJoins: [join()], pendingLeaves: [lost], status: SEARCHING });
  const own = leave();
  // The record holds the own leave first and the lost one second. "Nothing" uses up the first
  // match, so the order of `pendingLeaves` decides which one stays.
  expect(receive(withLeave(search, own), NOTHING).pendingLeaves).toEqual([lost]);
  // The reply has already removed the own leave and cleared the reported id. So the following
  // "nothing" matches no leave, and the lost one isn't used up by mistake.
  const answered = withoutLeave(withLeave(search, own), own, false);
  expect(receive(answered, NOTHING).pendingLeaves).toEqual([lost]);
  // With two leaves of this run, it is unknown which one has ended the search.
  const both = withLeave(withLeave(search, own), leave());
  expect(receive(both, NOTHING).pendingLeaves).toHaveLength(3);
});

test('a leave that fails late does not delay the leave for another search', () => {
  const old = leave(Y);
  const search = state({ pendingJoins: [join()], pendingLeaves: [old], status: SEARCHING });
  // The status is about X and the leave was for Y, so the status stays valid. If it were reset to
  // `unknown`, the leave for X would have to wait for another status.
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
  // This status is discarded together with `leftId`, so the same status is believed the next time.
  const outdated = receive(again, SEARCHING);
  expect(outdated).toMatchObject({ intent: { stage: 'due' }, status: { state: 'unknown' } });
  expect(nextCall(receive(outdated, NOTHING), NOW)).toBe('join');
  // Another phone may have started a search for the same battle.
  expect(receive(outdated, SEARCHING).intent).toMatchObject({ attempt: 2, stage: 'searching' });
});

test('a search from another phone stays on the screen when an old leave for its battle succeeds', () => {
  const old = leave();
  const shown = receive(state({ pendingLeaves: [old] }), { ...SEARCHING, canLeave: true });
  // The intent is already `searching` and isn't being cancelled, so neither the reply nor the
  // status after it removes the search, although `leftId` names its battle.
  const next = receive(withoutLeave(shown, old, false), SEARCHING);
  expect(next).toMatchObject({ intent: shown.intent, status: { state: 'searching' } });
});

test('a match that is found during a cancel is played, and a refused leave keeps the search', () => {
  const leaving = state({
    intent: intent({ stage: 'searching', isLeaving: true }),
    status: SEARCHING,
  });
  expect(receive(leaving, MATCHED).intent).toMatchObject({ stage: 'matched', isLeaving: false });
  const sent = leave();
  // The three replies mean that the search continues, that it has ended, and that the call failed.
  // After a failure the intent stays as it was, still leaving, so the cancel can be tried again.
  const outcomes = [true, false, undefined].map(
    (isStillSearching) => withoutLeave(withLeave(leaving, sent), sent, isStillSearching).intent,
  );
  expect(outcomes).toMatchObject([{ isLeaving: false }, undefined, { isLeaving: true }]);
});

test.each<[string, Partial<SearchState>, ReturnType<typeof nextCall>]>([
  [
    'the search continues',
    { intent: intent({ stage: 'searching' }), pendingJoins: [join()] },
    undefined,
  ],
  [
    'a search that was being cancelled is left',
    { intent: intent({ stage: 'asked', isLeaving: true }), pendingJoins: [join()] },
    'leave',
  ],
  [
    'a search whose next join was still due is left',
    { intent: intent(), pendingJoins: [join()] },
    'leave',
  ],
])('after a restart: %s', (_, search, call) => {
  // The round trip through JSON drops keys that are undefined, such as a removed intent, so
  // `restore` gets the record as it would be read from storage.
  const stored = JSON.parse(JSON.stringify(toStored(state(search), NOW)));
  const found = receive(restore(stored, NO_SEARCH, NOW, 5), SEARCHING);
  expect(nextCall(found, NOW)).toBe(call);
});
