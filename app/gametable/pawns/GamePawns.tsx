/*
 * Draws the pawns of the table in one layer at the corner of the board and owns the `PawnAnimator`
 * that they share. It takes only the list of ids and the highlight from the store; moves go from
 * the animator straight to the pawn views.
 */
import { useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PawnAnimatedView } from './PawnAnimatedView';
import { PawnAnimator } from './PawnAnimator';

/** `zIndex`. Pawns that the introduction highlights are drawn above the start countdown. */
const LAYERS = { usual: 10, highlighted: 21 };

export function GamePawns() {
  const [animator] = useState(() => new PawnAnimator());
  const { ids, isHighlighted } = useShallowSelector(({ gameTable }) => ({
    ids: gameTable.pawnsList,
    isHighlighted: gameTable.highlightPawns !== null,
  }));
  // React runs the effects of children first, so the first pawns have attached their views before
  // the animator starts. The function that `start` returns unsubscribes it on unmount.
  useEffect(() => animator.start(), [animator]);

  const { GameBoardTop, GameBoardMargin, GameBoardLeft } = gameTableVariables;
  const position = { top: GameBoardTop + GameBoardMargin, left: GameBoardLeft };
  const zIndex = isHighlighted ? LAYERS.highlighted : LAYERS.usual;
  return (
    <View style={[styles.layer, position, { zIndex }]}>
      {ids.map((id) => (
        <PawnAnimatedView key={id} id={id} animator={animator} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without a size the layer catches no touches next to the pawns.
  layer: { position: 'absolute', width: 0, height: 0 },
});
