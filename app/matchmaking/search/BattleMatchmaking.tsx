import { fetchGameTips } from '@app/server/api';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BattleView } from './BattleView';
import { FooterView } from './FooterView';
import { TipsView } from './TipsView';

/** Id of the game for which the server has tips. They are shown for all battles. */
const TIPS_GAME_ID = 229;

interface Props {
  battleId: string | number;
  isFreeGame: boolean;
  isLeaving: boolean;
}

export function BattleMatchmaking({ battleId, ...footer }: Props) {
  const [tipList, setTipList] = useState<string[]>([]);
  useEffect(() => {
    let isUnmounted = false;
    void fetchGameTips(TIPS_GAME_ID).then((result) => {
      if (!isUnmounted && !result.isError && Array.isArray(result.data)) {
        setTipList(result.data);
      }
    });
    return () => {
      isUnmounted = true;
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
  // Height of a tip with two lines, so that the board below doesn't move.
  tips: { height: normalize(57), zIndex: 1 },
});
