/*
 * Fills the store with sample battles, one for each card in a table, without asking a server. Each
 * card is merged over a plain battle, and the list is encoded and decoded as a protocol message
 * before it is stored, so the store gets it in the form that decoding a reply gives. The exported
 * names and the function for their ids let other code find a card's battle again.
 */
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import { getDecodedPayload, getEncodedPayload } from '@app/server/codec';
import { storeBattleList } from '@app/store/battleList';
import type { Draft } from '@device/network/protobuf';
import { ActionTypes } from '@platform/core/actions/profile';
import { dispatchAction } from '@platform/core/store';

const MINUTE = 60_000;
/**
 * Gives a time in milliseconds as a string; negative minutes lie in the past. The cards call it at
 * import, so their times do not move when the store is filled later.
 */
export const inMinutes = (minutes: number) => String(Date.now() + minutes * MINUTE);
/**
 * The window opened one minute before import and closes five minutes after it, so it is six
 * minutes long.
 */
const contest = (type: number, isUserJoined = false): Draft<BattleTile> => ({
  battleType: BATTLE_TYPE.CONTEST,
  contestDetails: {
    type,
    status: 1,
    startTime: inMinutes(-1),
    endTime: inMinutes(5),
    isUserJoined,
  },
});

export const INSTANT = 'Instant contest';
export const POOLING = 'Contest with a window';

/** Differences between each sample card and a plain battle for ₹10. */
const CARDS: Record<string, Draft<BattleTile>> = {
  Battle: {},
  'Needs cash': { entryValue: 1000, winnerPrizeAmount: 1800 },
  'Free, with games left': { entryValue: 0, freeBattlesRemaining: 3, showGamesLeftCount: true },
  'Free, all played': { entryValue: 0, freeBattlesRemaining: 0 },
  'Several winners, long tag': {
    numberOfPlayers: 4,
    winnerCount: 4,
    winnerPrizeAmount: 12_345_678,
    tags: [{ type: 2, name: 'The most popular battle of the week' }],
  },
  'Paid with credits, for credits': {
    walletType: 1,
    walletApplied: 5,
    battleRewardType: 1,
    winnerPrizeAmount: 50,
  },
  'Not open yet': { isScheduled: true, startTime: inMinutes(10), endTime: inMinutes(70) },
  Open: { isScheduled: true, startTime: inMinutes(-5), endTime: inMinutes(55) },
  'With a status': {
    templateUpdate: { field: 'status', value: 'Instant Match', displayTime: 999 },
  },
  [INSTANT]: contest(CONTEST_TYPE.INSTANT),
  [POOLING]: contest(CONTEST_TYPE.POOLING),
  'Contest, joined': contest(CONTEST_TYPE.POOLING, true),
};
export const NAMES = Object.keys(CARDS);

/**
 * Ids start at 1 and follow the order of `CARDS`, so inserting a card shifts the ids after it. An
 * unknown name gives 0, because `indexOf` returns -1.
 */
export const battleIdOf = (name: string): number => NAMES.indexOf(name) + 1;

export function fillStoreWithBattles(): void {
  // The card's spread follows the defaults so that it can override them: "Needs cash" turns an
  // entry of 10 into 1000. `battleID` comes last, so no card can replace it.
  const battleTileList = Object.entries(CARDS).map(([name, card]) => ({
    gameID: 300,
    numberOfPlayers: 2,
    winnerCount: 1,
    entryValue: 10,
    winnerPrizeAmount: 18,
    currentTime: inMinutes(0),
    ...card,
    battleID: battleIdOf(name),
  }));
  const name = 'QX.ProtocolMessage.GameSelectResponse';
  const reply = getDecodedPayload(name, getEncodedPayload(name, { battleTileList }));
  // A balance of 100 covers the plain entry of 10 but not the 1000 of "Needs cash", which gives
  // that card its state.
  dispatchAction({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance: { dCBl: 100 } });
  storeBattleList(reply);
}
