import {
  AUTO_ROLL,
  boardImports,
  diceImages,
  gameTableCommon,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  profileGradient,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
} from '@app/assets/images';

const { tableBackground, redHome, blueHome, greenHome, yellowHome } = boardImports;
const homes = [redHome, blueHome, greenHome, yellowHome];

/** Images that the search preloads: all boards, because the player's colour isn't known yet. */
export const tablePictures = [tableBackground, ...homes.map(({ gameBoard }) => gameBoard)];

/**
 * Images that appear during a game, some of them while offline. The table loads them at the start.
 */
export const gamePictures = [
  profileGradient,
  ...homes.map(({ lifeLost }) => lifeLost),
  ...[
    AUTO_ROLL,
    diceImages,
    gameTableCommon,
    network,
    pawnHighlightImage,
    pawnImageImports,
    ping,
    safeZoneImages,
    TOAST_ICON,
    toolTipBackground,
  ].flatMap((group) => Object.values(group)),
];
