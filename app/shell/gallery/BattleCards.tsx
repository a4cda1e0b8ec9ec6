import { BattleInfo } from '@app/battles/cards/BattleInfo';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { BATTLE_TYPE, CONTEST_TYPE, MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { getDecodedPayload, getEncodedPayload } from '@app/server/codec';
import { LOBBY_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { apiSucceeded } from '@app/store/apiActions';
import { Button } from '@app/ui/Button';
import type { Draft } from '@device/protobuf';
import { ActionTypes } from '@platform/core/actions/profile';
import { dispatchAction, sendAction } from '@platform/core/store';
import { useEffect, useState } from 'react';
import { Sample } from './Sample';

const MINUTE = 60_000;
const inMinutes = (minutes: number) => String(Date.now() + minutes * MINUTE);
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

const INSTANT = 'Instant contest';

/** What sets each card apart from a plain battle for ₹10. */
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
  'Contest with a window': contest(CONTEST_TYPE.POOLING),
  'Contest, joined': contest(CONTEST_TYPE.POOLING, true),
};
const NAMES = Object.keys(CARDS);

/** The card of every kind of battle, also of those that the server rarely offers. */
export function BattleCards() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const battleTileList = Object.values(CARDS).map((card, index) => ({
      gameID: 300,
      numberOfPlayers: 2,
      winnerCount: 1,
      entryValue: 10,
      winnerPrizeAmount: 18,
      currentTime: inMinutes(0),
      ...card,
      battleID: index + 1,
    }));
    const name = 'QX.ProtocolMessage.GameSelectResponse';
    const reply = getDecodedPayload(name, getEncodedPayload(name, { battleTileList }));
    dispatchAction({ type: ActionTypes.FETCH_CURRENT_BALANCE_SUCCESS, balance: { dCBl: 100 } });
    dispatchAction(apiSucceeded(LOBBY_ACTIONS.FETCH_GAME_DETAIL, reply));
    setReady(true);
  }, []);
  return (
    <>
      <Sample name="While a search runs">
        <Button text="Search for the instant contest" onPress={search} />
      </Sample>
      {isReady &&
        NAMES.map((name, index) => (
          <Sample key={name} name={name}>
            <BattleInfo battleId={index + 1} />
          </Sample>
        ))}
    </>
  );
}

function search(): void {
  const name = 'schema.BattleMatchStatus';
  const templateId = String(NAMES.indexOf(INSTANT) + 1);
  const status = {
    status: MATCH_STATUS.SEARCHING,
    battleTemplate: { templateId },
    endTs: inMinutes(1),
  };
  sendAction(
    MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE,
    getDecodedPayload(name, getEncodedPayload(name, status)),
  );
}
