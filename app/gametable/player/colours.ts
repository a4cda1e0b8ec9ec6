import { boardImports } from '@app/assets/images';
import { COLORS } from '@app/ui/theme';

/** What a player's colour brings to his card, in the order of the colour numbers from 1. */
export const gameTableColourBasedStyle = [
  { color: '#1A791C', home: boardImports.greenHome },
  { color: '#F7AE22', home: boardImports.yellowHome },
  { color: '#1F60B1', home: boardImports.blueHome },
  { color: '#D7212E', home: boardImports.redHome },
].map(({ color, home }) => ({ color, life: home.life, life_lost: home.lifeLost }));

export function getColorFromPlayerCode(colour: number): string {
  return gameTableColourBasedStyle[colour - 1]?.color ?? COLORS.White;
}
