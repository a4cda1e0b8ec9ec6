import {
  boardImports,
  diceImages,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
} from '@app/assets/images';

const { tableBackground, redHome, blueHome, greenHome, yellowHome } = boardImports;

/** Of these one is the table's; which one, the search can't know. */
export const tablePictures = [
  tableBackground,
  ...[redHome, blueHome, greenHome, yellowHome].map(({ gameBoard }) => gameBoard),
];

/** What the game shows all of a sudden, some of it when the network is gone. */
export const suddenPictures = [
  diceImages,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
].flatMap((group) => Object.values(group));
