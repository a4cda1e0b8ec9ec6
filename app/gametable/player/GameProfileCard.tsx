import { boardImports } from '@app/assets/images';
import { GAME_TABLE } from '@app/config/constants';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { DiceRoll } from '../dice/DiceRoll';
import { getColorFromPlayerCode } from './colours';
import { PlayerLife } from './PlayerLife';
import { PlayerName } from './PlayerName';
import { PlusPoints } from './PlusPoints';
import { ProfileGradient } from './ProfileGradient';
import { ProfileImage } from './ProfileImage';
import type { QuadrantNumber } from './quadrantLayout';
import { TotalPoints } from './TotalPoints';
import { TurnInfo } from './TurnInfo';

interface Props {
  top: number;
  left: number;
  quad: QuadrantNumber;
  quadColor: number;
  playerId: number;
  /** Draws the player's corner of the board behind the card, for overlays that cover the board. */
  highlight?: boolean;
}

/**
 * A player's card, with the dice if the player is an opponent. Only the upper of its two layers
 * reacts to touches.
 */
export const GameProfileCard = memo(function GameProfileCard({
  top,
  left,
  quad,
  quadColor,
  playerId,
  highlight = false,
}: Props) {
  const player = { userHome: quad, playerId };
  const isOpponent = playerId !== gameTableVariables.HomePlayerId;
  const layer = [styles.card, { top, left }];
  return (
    <>
      <Animated.View entering={FadeIn.duration(500)} style={[layer, styles.display]}>
        {highlight && (
          <Image
            source={boardImports.playerContainer}
            tintColor={getColorFromPlayerCode(quadColor)}
            style={styles.container}
          />
        )}
        <ProfileGradient {...player} />
        <PlusPoints {...player} />
        <TotalPoints {...player} />
        <PlayerName {...player} />
        <PlayerLife {...player} quadColor={quadColor} />
        <TurnInfo {...player} />
      </Animated.View>
      <Animated.View
        entering={FadeIn.duration(500)}
        // A prop, because animated views in the browser ignore "box-none" in their style.
        pointerEvents="box-none"
        style={layer}
      >
        <ProfileImage {...player} />
        {isOpponent && <DiceRoll {...player} />}
      </Animated.View>
    </>
  );
});

const width = GAME_TABLE.PROFILE_CONTAINER_WIDTH;

const styles = StyleSheet.create({
  card: { position: 'absolute', width, height: width },
  display: { pointerEvents: 'none' },
  container: { position: 'absolute', top: 0, width: '100%', height: normalize(179) },
});
