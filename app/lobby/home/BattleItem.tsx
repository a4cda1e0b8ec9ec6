import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { isBattleOver } from '@app/battles/cards/schedule';
import { rootStore } from '@app/store/rootStore';
import { useState } from 'react';

interface Props {
  battleId: number;
  index: number;
}

/** Card of a battle. Disappears when the time of a scheduled battle is over. */
export function BattleItem({ battleId, index }: Props) {
  const [isVisible, setVisible] = useState(() => {
    const tile = rootStore.getState().cashGame.battles[battleId];
    return !tile || !isBattleOver(tile);
  });
  return isVisible ? (
    <BattleInfo battleId={battleId} index={index} whenBattleEnds={() => setVisible(false)} />
  ) : null;
}
