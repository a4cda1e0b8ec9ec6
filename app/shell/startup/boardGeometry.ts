/*
 * Derives the board's measurements from the portrait screen size and writes them into the shared
 * `gameTableVariables`, whose `TopSafeAreaInset` must be set before the call.
 */
import { GAME_TABLE } from '@app/config/constants';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { absolutePositions } from '@app/store/table/geometry';
import { portraitHeight, portraitWidth } from '@platform/core/screen';

const CELLS_ACROSS = 15;

/** Calculates the board's size and position on this screen. */
export function setGameBoardConfig(): void {
  const { BOARD_MARGIN, BOARD_ASPECT_RATIO } = GAME_TABLE;
  const table = gameTableVariables;
  const width = portraitWidth - 2 * BOARD_MARGIN;
  const height = width * BOARD_ASPECT_RATIO;
  table.GameBoardWidth = width;
  table.GameBoardHeight = height;
  table.CellWidth = width / CELLS_ACROSS;
  table.GameBoardTop = (portraitHeight - height - table.TopSafeAreaInset) / 2;
  table.GameBoardLeft = BOARD_MARGIN;
  // Half the difference between height and width: a board of 300 by 340 gives 20, a square one 0.
  table.GameBoardMargin = (height - width) / 2;
  table.GameBoardAbsolutePositions = absolutePositions(table.CellWidth);
}
