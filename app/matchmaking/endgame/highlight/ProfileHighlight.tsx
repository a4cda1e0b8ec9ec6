import { GameProfileCard } from '@app/gametable/player/GameProfileCard';
import { getProfilePositioning } from '@app/gametable/player/quadrantLayout';
import { profileColorOrder } from '@app/gametable/vocabulary';
import { useAppSelector } from '@app/store/rootStore';

/** The player's profile card, shown above the overlay so that the new score is visible. */
export function ProfileHighlight() {
  const homeColor = useAppSelector(({ gameTable }) => gameTable.homeColor);
  const playerId = useAppSelector(({ gameTable }) => gameTable.quadPlayerMap[1]);
  if (!homeColor || playerId === undefined) {
    return null;
  }
  return (
    <GameProfileCard
      {...getProfilePositioning()[1]}
      highlight
      quad={1}
      quadColor={profileColorOrder[homeColor][0]}
      playerId={playerId}
    />
  );
}
