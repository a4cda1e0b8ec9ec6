import { fetchGameTips } from '@app/server/api';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BattleView } from './BattleView';
import { FooterView } from './FooterView';
import { TipsView } from './TipsView';

/** The tips are written for this game, and serve all of them. */
const TIPS_GAME_ID = 229;

interface Props {
  battleId: string | number;
  isFreeGame: boolean;
  isLeaving: boolean;
}

export function BattleMatchmaking({ battleId, ...footer }: Props) {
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
      <View style={styles.tips}>{tipList.length > 0 && <TipsView tipList={tipList} />}</View>
      <BattleView battleId={battleId} />
      <FooterView {...footer} />
    </>
  );
}

const styles = StyleSheet.create({
  // Room for a tip of two lines, so that the board stays where it is; its glow stays behind.
  tips: { height: normalize(57), zIndex: 1 },
});
