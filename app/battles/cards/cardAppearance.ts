import { cashGameVariant } from '@app/assets/images';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import type { GradientColors } from '@app/ui/frames';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';

interface CardAppearance {
  topRow: GradientColors;
  card: GradientColors;
  border?: GradientColors;
  text: string;
}

const BATTLE_LOOK: CardAppearance = {
  topRow: ['#BC9CD635', '#BC9CD635'],
  card: ['#fff', '#fff'],
  text: COLORS.Night100,
};

/** Colours of the cards by battle type. All other types look like a plain battle. */
const BattleInfoStyles: Readonly<Record<number, CardAppearance>> = {
  [BATTLE_TYPE.BATTLE]: BATTLE_LOOK,
  [BATTLE_TYPE.CONTEST]: {
    topRow: ['#511C8B', '#2D0E50B3'],
    card: ['#48306C', '#720CAE'],
    border: [PALETTE.gold, '#F7AE22'],
    text: COLORS.White,
  },
};

export const getCardAppearance = (battleType: number): CardAppearance =>
  BattleInfoStyles[battleType] ?? BATTLE_LOOK;

/** Colours of the top row of a scheduled battle's card while the battle is open. */
export const ScheduledLiveTopRowColors: GradientColors = ['#FF5F6914', '#FF5F6914'];

const VARIANTS: Readonly<Record<number, keyof typeof cashGameVariant>> = {
  300: 'FAST',
  302: 'FAST',
  228: 'CLASSIC_8',
  229: 'CLASSIC_10',
  303: 'EXPRESS',
};

export const getVariantImage = (gameID: number) => cashGameVariant[VARIANTS[gameID] ?? 'CLASSIC_8'];
