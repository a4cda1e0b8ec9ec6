/*
 * Fills the store with sample battles and then renders a card for each name, plus a button that
 * puts the instant contest into the searching state. The cards get only an id and no battle data
 * as props, which is why the store has to be filled first.
 */
import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { getDecodedPayload, getEncodedPayload } from '@app/server/codec';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { Button } from '@app/ui/Button';
import { sendAction } from '@platform/core/store';
import { useEffect, useState } from 'react';
import { battleIdOf, fillStoreWithBattles, INSTANT, inMinutes, NAMES } from './battles';
import { Sample } from './Sample';

/** Shows the card of every kind of battle, including those that the server rarely offers. */
export function BattleCards() {
  // Holds the cards back during the first render, since the effect that fills the store runs after
  // it.
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    fillStoreWithBattles();
    setReady(true);
  }, []);
  return (
    <>
      <Sample name="While a search runs">
        <Button text="Search for the instant contest" onPress={search} />
      </Sample>
      {isReady &&
        NAMES.map((name) => (
          <Sample key={name} name={name}>
            <BattleInfo battleId={battleIdOf(name)} />
          </Sample>
        ))}
    </>
  );
}

/**
 * Encodes the status and decodes it again, so the store receives the shape that the codec produces
 * and not this handwritten object.
 */
function search(): void {
  const name = 'schema.BattleMatchStatus';
  const status = {
    status: MATCH_STATUS.SEARCHING,
    battleTemplate: { templateId: String(battleIdOf(INSTANT)) },
    endTs: inMinutes(1),
  };
  sendAction(
    MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE,
    getDecodedPayload(name, getEncodedPayload(name, status)),
  );
}
