/*
 * Lets the home player choose a pawn by touching near it. The store decides whether the layer is
 * mounted; while it is, `PawnPicker` works out the movable pawns on each render and passes a touch
 * to `nearestPawn`. A hit clears `diceRolled`, which removes the layer, and hands the pawn's id to
 * `pawnSelectionAction`. A miss changes nothing in the store, so the player can try again.
 */
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type { Point } from '@app/store/table/geometry';
import { updateTable } from '@app/store/table/updateTable';
import { normalize } from '@platform/core/screen';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { TouchDown } from '../hud/TouchDown';
import { spokenPawn } from '../pawns/spokenPawn';
import { isTurnProcessed } from '../player/serverVariables';
import { pawnSelectionAction } from '../protocol/actions';
import { GlobalTouchController, TouchType } from './GlobalTouchController';
import { type MovablePawn, movablePawnsOf, nearestPawn } from './nearestPawn';

/**
 * Touch layer over the board. It exists from the home player's roll until a pawn is picked or the
 * turn ends.
 */
export function TouchableGameBoard() {
  // The `?? 0` makes two missing ids equal, so until the ids are known only the other two
  // conditions keep the layer away.
  const isEnabled = useAppSelector(
    ({ gameTable }) =>
      (gameTable.turnInfo.playerId ?? 0) === (gameTable.userInfo.playerId ?? 0) &&
      !isTurnProcessed(gameTable) &&
      gameTable.diceRolled,
  );
  return isEnabled ? <PawnPicker /> : null;
}

/**
 * Picks the movable pawn that is nearest to the touch. Screen readers get one button per cell with
 * such pawns.
 */
function PawnPicker() {
  // The selector builds a new object each time, so a comparison by reference would cause a render
  // after every store update.
  const table = useShallowSelector(({ gameTable: { userInfo, pawns, homeColor } }) => ({
    userInfo,
    pawns,
    homeColor,
  }));
  const { CellWidth, GameBoardAbsolutePositions, GameBoardTop, GameBoardMargin, GameBoardHeight } =
    gameTableVariables;
  const choices = movablePawnsOf(table, GameBoardAbsolutePositions, CellWidth);
  const pick = (touch: Point) => {
    // This layer lies above `BoardTouchListener` and takes its touches, so it must report them
    // itself, even when no pawn is near enough.
    GlobalTouchController.getInstance().emitTouchEvent(TouchType.BOARD);
    const id = nearestPawn(touch, choices, CellWidth);
    if (id) {
      updateTable('UPDATE_DICE_ROLLED', { diceRolled: false });
      pawnSelectionAction(id);
    }
  };
  // The coordinates are relative to the touched view. The full-size view starts at the top left of
  // the grid, as `centre` does, so they can be compared directly. The buttons per cell would
  // measure from their own corner, so they pass the cell's centre instead, which is at distance 0.
  const onTouch = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
    pick({ x: locationX, y: locationY });
  // The margin is taken off at both ends: a board 300 high with a margin of 5 gives a layer 290
  // high.
  const position = {
    top: GameBoardTop + GameBoardMargin,
    height: GameBoardHeight - 2 * GameBoardMargin,
  };
  return (
    <View style={[styles.layer, position]}>
      <TouchDown onTouch={onTouch} style={StyleSheet.absoluteFill} />
      {onePerCell(choices).map(({ id, cell, centre, count }) => (
        <TouchDown
          key={id}
          label={`Move ${spokenPawn(id, cell, count)}`}
          onTouch={() => pick(centre)}
          style={{
            position: 'absolute',
            left: centre.x - CellWidth / 2,
            top: centre.y - CellWidth / 2,
            width: CellWidth,
            height: CellWidth,
          }}
        />
      ))}
    </View>
  );
}

/** Returns the first pawn on each cell, with the number of pawns there. */
function onePerCell(choices: readonly MovablePawn[]): (MovablePawn & { count: number })[] {
  // Pawns on cells 3, 3 and 4 give two entries, with counts 2 and 1. Keeping the first pawn
  // matches `nearestPawn`, where the first of several equally near pawns wins, so the button names
  // the pawn that it picks.
  return choices
    .filter(({ cell }, index) => choices.findIndex((c) => c.cell === cell) === index)
    .map((pawn) => ({ ...pawn, count: choices.filter(({ cell }) => cell === pawn.cell).length }));
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: normalize(2), right: normalize(2), zIndex: 13 },
});
