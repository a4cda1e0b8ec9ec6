/*
 * Picks the content of the card's corner by a fixed order of checks, where the first match wins:
 * contest, status, schedule, free limit, tag.
 */
import { IS_FREE_APP } from '@app/config/environment';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { BattleTimer } from '../timers/BattleTimer';
import { ContestTagTimer } from '../timers/ContestTimer';
import { InstantContestTagTimer } from '../timers/InstantContestTagTimer';
import { TemplateStatus } from '../timers/TemplateStatus';
import { Mask } from './Mask';
import { Tag, type TagInfo } from './Tag';

interface Props {
  battleId: number;
  isContest: boolean;
  isInstant: boolean;
  isScheduled: boolean;
  isLive: boolean;
  limitReached: boolean;
  /**
   * Null or an empty text lets the later checks decide.
   */
  status: string | null;
  tagInfo?: TagInfo;
}

/**
 * Upper right corner of a battle's card. Shows only one of these: countdown or status, a hint that
 * no free games are left, or a tag.
 */
export function CardCorner({
  isContest,
  isInstant,
  isScheduled,
  limitReached,
  status,
  tagInfo,
  ...battle
}: Props) {
  // Contests return here in either case, so a status, limit or tag never appears on them.
  if (isContest) {
    return isInstant ? (
      <InstantContestTagTimer {...battle} isScheduled={isScheduled} />
    ) : (
      <ContestTagTimer battleId={battle.battleId} />
    );
  }
  if (status) {
    return <TemplateStatus status={status} />;
  }
  if (isScheduled) {
    return <BattleTimer {...battle} />;
  }
  if (limitReached) {
    // The mask fills the parent, not just the corner. It comes before the text, which is therefore
    // drawn on top and stays dark.
    return (
      <>
        <Mask />
        <Text fontSize={10} weight="medium" color={COLORS.Black}>
          {IS_FREE_APP ? 'Move to Pro app to play more!' : 'Add Cash to unlock now!'}
        </Text>
      </>
    );
  }
  // Without a tag this is undefined, and the corner stays empty.
  return tagInfo && <Tag tagInfo={tagInfo} />;
}
