import { useAppSelector } from '@app/store/rootStore';
import { COLORS } from '@app/ui/theme';
import { parseStringToTexts } from './parseStringToTexts';

/** Shows the score that the player can keep: the current score plus the points for a win. */
export function CurrentScore() {
  const score = useAppSelector(
    ({ gameTable: { players, userInfo, gameConfig } }) =>
      (players[userInfo.playerId ?? 0]?.score ?? 0) + (gameConfig.pointsAddedOnWin ?? 0),
  );
  return parseStringToTexts(
    `Your current score : **${score}**`,
    'bold',
    14,
    { fontSize: 12, color: COLORS.Black, textAlign: 'center', weight: 'medium' },
    { color: COLORS.Green4 },
  );
}
