import { boardImports } from '@app/assets/images';
import { COLORS } from '@app/ui/theme';

/** Colour and life icons of a player's card. The index is the colour number - 1. */
export const gameTableColourBasedStyle = [
  { color: '#1A791C', home: boardImports.greenHome },
  { color: '#F7AE22', home: boardImports.yellowHome },
  { color: '#1F60B1', home: boardImports.blueHome },
  { color: '#D7212E', home: boardImports.redHome },
].map(({ color, home }) => ({ color, life: home.life, life_lost: home.lifeLost }));

export function getColorFromPlayerCode(colour: number): string {
  return gameTableColourBasedStyle[colour - 1]?.color ?? COLORS.White;
}
