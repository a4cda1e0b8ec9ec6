import { fetchGameTips } from '@app/lobby/protocol/api';
import { useEffect, useState } from 'react';
import { BattleView } from './BattleView';
import { FooterView } from './FooterView';
import { TipsView } from './TipsView';

/** The tips are written for this game, and serve all of them. */
const TIPS_GAME_ID = 229;

interface Props {
  battleId: string | number;
  isFreeGame: boolean;
}

export function BattleMatchmaking({ battleId, isFreeGame }: Props) {
  const [tipList, setTipList] = useState<string[]>([]);
  useEffect(() => {
    let isGone = false;
    void fetchGameTips(TIPS_GAME_ID).then((result) => {
      if (!isGone && !result.isError && Array.isArray(result.data)) {
        setTipList(result.data);
      }
    });
    return () => {
      isGone = true;
    };
  }, []);
  return (
    <>
      {tipList.length > 0 && <TipsView tipList={tipList} />}
      <BattleView battleId={battleId} />
      <FooterView isFreeGame={isFreeGame} />
    </>
  );
}
