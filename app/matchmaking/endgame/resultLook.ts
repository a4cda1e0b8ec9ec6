import { endGameImports } from '@app/assets/images';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';

const { WIN, TIE, CANCELLED, AUTO_FORFEIT } = BATTLE_RESULT_TYPE;

export const WINNER_LOOSER_TEXTS = {
  CONGRATULATIONS: 'Congratulations!',
  BETTER_LUCK_NEXT_TIME: 'Better luck next time',
  MATCH_HAS_BEEN_CANCELLED: 'The match has been cancelled',
  ENTRY_FEE_REFUND: 'Entry fee will be refunded',
  AUTO_FORFEIT: 'You have lost the game due to inactivity!',
} as const;

/** Whether the result is celebrated. A tie counts like a win. */
export const isCelebrated = (resultType?: number): boolean =>
  resultType === WIN || resultType === TIE;

const LOST_RIBBON = { source: endGameImports.youLostRibbon, accessibilityLabel: 'You lost' };
const RIBBONS: Readonly<Record<number, typeof LOST_RIBBON | undefined>> = {
  [WIN]: { source: endGameImports.youWonRibbon, accessibilityLabel: 'You won' },
  [TIE]: { source: endGameImports.tieRibbon, accessibilityLabel: 'It’s a tie' },
  [CANCELLED]: { source: endGameImports.cancelledCross, accessibilityLabel: 'Cancelled' },
};

/** Returns the image and label of the result's ribbon. Unknown results count as lost. */
export const ribbonSrc = (resultType = 0) => RIBBONS[resultType] ?? LOST_RIBBON;

export function resultMessage(resultType?: number): string {
  if (isCelebrated(resultType)) {
    return WINNER_LOOSER_TEXTS.CONGRATULATIONS;
  }
  return resultType === CANCELLED
    ? WINNER_LOOSER_TEXTS.MATCH_HAS_BEEN_CANCELLED
    : WINNER_LOOSER_TEXTS.BETTER_LUCK_NEXT_TIME;
}

/** Returns a note about the refund of the fee or the reason for the loss, if there is one. */
export function resultNote(resultType?: number, isFree = false): string | undefined {
  switch (resultType) {
    case CANCELLED:
      return isFree ? undefined : WINNER_LOOSER_TEXTS.ENTRY_FEE_REFUND;
    case AUTO_FORFEIT:
      return WINNER_LOOSER_TEXTS.AUTO_FORFEIT;
    default:
      return undefined;
  }
}
