import { pawnHighlightImage, pawnImageImports } from '@app/assets/images';
import { PAWN_COLORS } from '@app/ui/theme';
import { colourOf } from './stacking';

const NAMES = { r: 'red', b: 'blue', g: 'green', y: 'yellow' } as const;

function letterOf(pawnId: string): keyof typeof NAMES {
  const letter = colourOf(pawnId);
  return letter === 'r' || letter === 'b' || letter === 'y' ? letter : 'g';
}

export function colourNameOf(pawnId: string) {
  return NAMES[letterOf(pawnId)];
}

export function colourValueOf(pawnId: string): string {
  return PAWN_COLORS[letterOf(pawnId)];
}

/** Images of a pawn and of the ring that marks it while the player can pick it. */
export function setPawnImage(pawnId: string) {
  const name = colourNameOf(pawnId);
  return { pawn: pawnImageImports[name], ring: pawnHighlightImage[name] };
}
