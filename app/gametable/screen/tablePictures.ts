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

/** Of these one is the table's; which one, the search can't know. */
export const tablePictures = [tableBackground, ...homes.map(({ gameBoard }) => gameBoard)];

/** What the game shows all of a sudden, some of it when the network is gone. */
export const suddenPictures = [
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
