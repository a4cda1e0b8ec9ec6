import { BattleInfo } from '@app/lobby/cards/BattleInfo';
import { rootStore } from '@app/store/rootStore';
import { useState } from 'react';
import { battleNow } from '../cards/schedule';

interface Props {
  battleId: number;
  index: number;
}

/** A card for as long as its battle can still be played. */
export function BattleItem({ battleId, index }: Props) {
  const [isVisible, setVisible] = useState(() => {
    const tile = rootStore.getState().cashGame.battles[battleId];
    return !tile?.isScheduled || battleNow(tile) < Number(tile.endTime);
  });
  return isVisible ? (
    <BattleInfo battleId={battleId} index={index} whenBattleEnds={() => setVisible(false)} />
  ) : null;
}
