import { mixpanelEvent } from '@app/config/analytics';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import { monotonicNow } from '@device/tools/monotonic';
import { createStateHolder } from '@device/tools/stateHolder';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { pauseAfter } from '@platform/core/utils/pauses';
import { askForStatus } from './askForStatus';
import { MixpanelEvents } from './events';
import { reportForfeit } from './forfeitedGame';
import { callLeaveBattleApi, JOIN_FAILED, type JoinOutcome, leaveSilently } from './searchCalls';
import {
  giveUp,
  isDeclined,
  isNews,
  joinOver,
  joinSent,
  type Leave,
  LONGEST_CALL,
  leaveOver,
  leavePatience,
  leaveSent,
  NO_SEARCH,
  nextCall,
  restore,
  type Search,
  subjectId,
  takeWord,
  toStored,
  type Wish,
  want as wantNow,
} from './searchRules';
import { showToastAndGoToLobby } from './shownSearch';

/** For so many milliseconds the player waits for his join, or for the search that he cancels. */
const LONGEST_WAIT = 15_000;
/** And for so many more once the leave is out. */
const LONGEST_LEAVE = 30_000;
/** The status of a search follows the answer to its join sooner than that, or was lost. */
const LATEST_STATUS = 2000;
const MOST_JOINS = 3;

const STILL_HELD = 'Your last match is still being called off. Please try again in a moment.';

type SendJoin = (isAwaited: () => boolean) => Promise<JoinOutcome>;
interface ReadyJoin {
  press: number;
  send: SendJoin;
  /** Those of this press that found the server busy. */
  joinsBefore: number;
}

/** For all who want to know; only the functions below change it. */
export const playerSearch = createStateHolder<Search>(NO_SEARCH);

const pending = playerLifetime.keep(() => ({
  recalled: undefined as Promise<void> | undefined,
  stored: Promise.resolve(),
  /** The press whose join may go out. */
  ready: undefined as ReadyJoin | undefined,
  /** Leaves in a row that did not end anything. */
  failures: 0,
  /** Who waits for the server's next word. */
  asking: [] as (() => void)[],
}));
playerLifetime.onEnd(() => playerSearch.update(NO_SEARCH));

/** Never starts anew: what still waits for an old press must not take a later one for its own. */
let lastPress = 0;
function newPress(): number {
  lastPress += 1;
  return lastPress;
}

function wishOf(press: number): Wish | undefined {
  const { wish } = playerSearch.get();
  return wish?.press === press ? wish : undefined;
}

/** Reads what the last run of the app has left, before anything else is read or written. */
export function recallSearch(): Promise<void> {
  pending.recalled ??= playerLifetime
    .within(cacheGetObjectData<Search>(CACHE.PLAYER_SEARCH))
    .then((stored) => {
      if (stored) {
        playerSearch.update(restore(stored, playerSearch.get(), monotonicNow(), newPress()));
        forgetJoins();
      }
    });
  return pending.recalled;
}

/** By then a join has arrived, or never will: it is forgotten once the server doesn't speak of it. */
function forgetJoins(): void {
  setTimeout(() => {
    if (playerSearch.get().joins.some(({ isSeen }) => !isSeen)) {
      askForStatus();
    }
  }, LONGEST_CALL);
}

function change(search: Search): void {
  playerSearch.update(search);
  pending.stored = Promise.all([pending.stored, recallSearch()]).then(() =>
    cacheStoreObjectData(CACHE.PLAYER_SEARCH, toStored(playerSearch.get(), monotonicNow())),
  );
  goOn();
}

/** Sends what has to go out now. */
function goOn(): void {
  const search = playerSearch.get();
  const call = nextCall(search, monotonicNow());
  if (call === 'join') {
    const { ready } = pending;
    if (search.wish && search.wish.press === ready?.press) {
      void join(search.wish, ready);
    }
  } else if (call) {
    void leave(search.word.id ?? '', call === 'leaveByHand');
  }
}

/** He has pressed Play, and wants nothing else any more. Answers the number of the press. */
export function want(id: string, canLeave: boolean): number {
  const press = newPress();
  change(wantNow(playerSearch.get(), { id, press, canLeave }, monotonicNow()));
  return press;
}

/** He still waits for the join of this press. */
export const isDue = (press: number): boolean => wishOf(press)?.stage === 'due';

/** His join goes out once nothing else holds him; after a while he hears that something does. */
export async function joinWhenFree(press: number, send: SendJoin, joinsBefore = 0): Promise<void> {
  setTimeout(() => {
    if (isDue(press)) {
      sendHome(press, STILL_HELD);
    }
  }, LONGEST_WAIT);
  await reportForfeit();
  const { wish, leaves, word } = playerSearch.get();
  if (!wish || !isDue(press)) {
    return;
  }
  pending.ready = { press, send, joinsBefore };
  for (const { battleId, sentAt } of leaves) {
    if (battleId === wish.id) {
      setTimeout(goOn, sentAt + LONGEST_CALL - monotonicNow());
    }
  }
  if (word.says === 'unknown') {
    askForStatus();
  }
  goOn();
}

async function join({ press }: Wish, { send, joinsBefore }: ReadyJoin): Promise<void> {
  const sentAt = monotonicNow();
  const isAwaited = () => {
    const wish = wishOf(press);
    return wish?.stage === 'asked' && !wish.isLeaving;
  };
  const end = (isBusy = false) => change(joinOver(playerSearch.get(), press, sentAt, isBusy));

  change(joinSent(playerSearch.get(), sentAt));
  forgetJoins();
  // Once it is out the app may be closed at any moment, and has to know of it when it is back.
  await playerLifetime.within(pending.stored);
  const outcome = isAwaited() ? await send(isAwaited) : 'refused';
  switch (outcome) {
    case 'accepted':
      setTimeout(() => lookForSearch(press), LATEST_STATUS);
      break;
    case 'refused':
      end();
      break;
    case 'busy':
      end(true);
      if (joinsBefore + 1 < MOST_JOINS) {
        await joinWhenFree(press, send, joinsBefore + 1);
      } else {
        sendHome(press, STILL_HELD);
      }
      break;
    case 'unknown':
      // The server's next word tells whether it has arrived. One that still does is left.
      await nextWord();
      if (wishOf(press)?.stage === 'asked') {
        sendHome(press, isAwaited() ? JOIN_FAILED : undefined);
      }
  }
}

/** The server has taken the join, and no status has told of its search. */
function lookForSearch(press: number): void {
  const wish = wishOf(press);
  if (wish?.stage === 'asked') {
    change({ ...playerSearch.get(), wish: { ...wish, stage: 'searching' } });
    askForStatus();
  }
}

function sendHome(press: number, message?: string): void {
  if (wishOf(press)) {
    wantNothing();
    showToastAndGoToLobby(message);
  }
}

/** He goes elsewhere, or was out of touch for too long; whatever still runs for him is left. */
export function wantNothing(isRefundPromised = false): void {
  change(giveUp(playerSearch.get(), monotonicNow(), isRefundPromised));
}

/** He has pressed "Cancel". Answers whether the search goes on, once he needs to wait no longer. */
export function cancelSearch(): Promise<boolean> {
  const { wish } = playerSearch.get();
  if (!wish || wish.stage === 'due') {
    wantNothing();
    return Promise.resolve(false);
  }
  if (wish.stage === 'matched') {
    return Promise.resolve(true);
  }
  const { press } = wish;
  const isLeaving = () => wishOf(press)?.isLeaving === true;
  const end = () => {
    if (isLeaving()) {
      wantNothing();
    }
  };
  let wait = setTimeout(() => {
    const isOut = playerSearch.get().leaves.some(({ isLost }) => !isLost);
    wait = setTimeout(end, isOut ? LONGEST_LEAVE : 0);
  }, LONGEST_WAIT);
  const isOver = new Promise<boolean>((answer) => {
    const stop = playerSearch.subscribe(() => {
      if (!isLeaving()) {
        stop();
        clearTimeout(wait);
        answer(wishOf(press) !== undefined);
      }
    });
  });
  change({ ...playerSearch.get(), wish: { ...wish, isLeaving: true } });
  return playerLifetime.within(isOver);
}

async function leave(battleId: string, isByHand: boolean): Promise<void> {
  const sent: Leave = { battleId, sentAt: monotonicNow(), isLost: false };
  const isOpen = () => playerSearch.get().leaves.includes(sent);
  change(leaveSent(playerSearch.get(), sent));
  await playerLifetime.within(pending.stored);
  if (!isOpen()) {
    return;
  }
  setTimeout(() => isOpen() && askForStatus(), leavePatience(playerSearch.get(), battleId));
  const { battleTemplate } = rootStore.getState().gameSearch.gameState;
  const goesOn = isByHand
    ? await callLeaveBattleApi(battleId, battleTemplate?.gameId ?? 0, {
        isRepeated: pending.failures > 0,
        isAwaited: () => playerSearch.get().wish?.isLeaving === true,
      })
    : await leaveSilently(battleId);
  if (goesOn === false) {
    dispatchAction(fetchCurrentBalanceAction());
  }
  if (!isOpen()) {
    // The server's own word was quicker.
    return;
  }
  change(leaveOver(playerSearch.get(), sent, goesOn));
  // Who has read that it failed tries again when he likes.
  if (goesOn === false || (goesOn && isByHand)) {
    pending.failures = 0;
    askForStatus();
  } else {
    pending.failures += 1;
    setTimeout(askForStatus, pauseAfter(pending.failures));
  }
}

function nextWord(): Promise<void> {
  askForStatus();
  return new Promise((hear) => {
    pending.asking.push(hear);
  });
}

const SAYS = {
  IDLE: 'nothing',
  IDLE_MESSAGE: 'nothing',
  SEARCHING: 'searching',
  MATCH_FOUND: 'matched',
  RESUME_GAME: 'matched',
} as const;

/** The status with nothing in it: the search screen may wait for the next match already. */
export const withoutSearch = (status: BattleMatchStatus): BattleMatchStatus => ({
  ...status,
  status: MATCH_STATUS.IDLE,
  message: null,
  players: [],
  battleTemplate: null,
  contestDetails: null,
  leaderboardInfo: null,
  battleURL: '',
});

/** Takes the server's word, and answers what the screens hear of it: nothing of what he has declined. */
export function takeStatus(received: BattleMatchStatus, status: SearchStatus): BattleMatchStatus {
  const { battleTemplate, leaderboardInfo, battleType, message } = received;
  const says = SAYS[status];
  const id = subjectId(battleTemplate?.templateId, leaderboardInfo?.tournamentId);
  const canLeave = battleType === BATTLE_TYPE.BATTLE;
  const word = { says, id, canLeave, hasMessage: Boolean(message) };
  const before = playerSearch.get();
  const now = takeWord(before, word, { now: monotonicNow(), press: newPress() });
  change(now);
  if (now.word.says === 'unknown') {
    // On a connection that stalls more may come that is as old.
    gameLobbyVariables.lobbyConnection?.reconnectWS();
  }
  if (says === 'nothing') {
    pending.failures = 0;
  }
  for (const hear of pending.asking.splice(0)) {
    hear();
  }
  if (isDeclined(now)) {
    if (says === 'matched' && before.word.says !== 'matched') {
      reportDeclinedMatch(received);
    }
    return withoutSearch(received);
  }
  return message && says === 'nothing' && !isNews(before, id) ? withoutSearch(received) : received;
}

/** Only plain battles can be declined. */
function reportDeclinedMatch({ battleTemplate }: BattleMatchStatus): void {
  mixpanelEvent(MixpanelEvents.NAVIGATION_TO_GAME_TABLE_DISABLED, {
    ...battleTemplate,
    gameID: battleTemplate?.gameId,
    isLeaderboardTournament: false,
    matchesLeft: 0,
    totalMatches: 0,
  });
  // It may have been called off by now.
  dispatchAction(fetchCurrentBalanceAction());
}
