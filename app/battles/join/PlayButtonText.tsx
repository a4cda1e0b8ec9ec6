import { lobbyImages } from '@app/assets/images';
import { CreditIcon } from '@app/ui/CreditIcon';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';

interface Props {
  showGamesLeftCount?: boolean;
  rewardUsed: number;
  entryValue?: number;
  remainingFreeBattles?: number;
  freeBattleGlobalLimitExpired?: boolean;
  textColor?: string;
  fontSize?: number;
  searchActiveOnCurrentTemplate?: boolean;
}

/**
 * Text below the play button: how many free games are left, when there will be new ones, or how
 * many credits pay a part of the fee.
 */
export function PlayButtonText({
  showGamesLeftCount,
  rewardUsed,
  entryValue,
  remainingFreeBattles,
  freeBattleGlobalLimitExpired,
  textColor = COLORS.Black,
  fontSize = 10,
  searchActiveOnCurrentTemplate,
}: Props) {
  const isFree = entryValue === 0;
  const countsGames = isFree && !freeBattleGlobalLimitExpired && showGamesLeftCount;
  if (searchActiveOnCurrentTemplate || !(rewardUsed || countsGames)) {
    return null;
  }
  const size = normalize(fontSize);
  const row = {
    contentGravity: 'center',
    gap: normalize(2),
    style: { marginTop: normalize(2) },
  } as const;
  if (!isFree) {
    return (
      <Row {...row}>
        <Text fontSize={fontSize} color={textColor}>{`Use ${rewardUsed}`}</Text>
        <CreditIcon width={size} height={size} />
      </Row>
    );
  }
  if (remainingFreeBattles) {
    return (
      <Text fontSize={fontSize} color={textColor} style={row.style}>
        {`${remainingFreeBattles} battles remaining`}
      </Text>
    );
  }
  return (
    <Row {...row}>
      <Image
        source={lobbyImages.upcoming}
        width={normalize(10)}
        height={normalize(10)}
        tintColor={COLORS.Black}
      />
      <Text fontSize={10} weight="medium" color={COLORS.Black}>
        Unlocks at 12 AM
      </Text>
    </Row>
  );
}
