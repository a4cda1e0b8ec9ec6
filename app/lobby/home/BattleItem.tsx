import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { isBattleOver } from '@app/battles/cards/schedule';
import { useAppSelector } from '@app/store/rootStore';
import { useTimedValue } from '@app/ui/useTimedValue';

interface Props {
  battleId: number;
  index: number;
}

/** Card of a battle. Hidden while the time of a scheduled battle is over. */
export function BattleItem({ battleId, index }: Props) {
  const tile = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const isOver = useTimedValue(() => tile !== undefined && isBattleOver(tile));
  return isOver ? null : <BattleInfo battleId={battleId} index={index} />;
}
