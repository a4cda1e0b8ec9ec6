/*
 * Draws a player's picture on the ring at the edge of the yard and turns a touch on it into an
 * event. Picture, name and the grey state come from the store. A touch is first reported to
 * analytics and then passed on with the player's id through the `GlobalTouchController`, so what
 * happens next is decided by its listeners.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { useShallowSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { GlobalTouchController, TouchType } from '../board/GlobalTouchController';
import { MixpanelEvents } from '../events';
import { TouchDown } from '../hud/TouchDown';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';
import { isOut } from './seating';

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
}

export function ProfileImage({ userHome, playerId }: Props) {
  // A player without an entry in the store gives empty strings, and then only the placeholder is
  // drawn.
  const { picture, name, isGrey } = useShallowSelector(({ gameTable }) => ({
    picture: gameTable.players[playerId]?.picture ?? '',
    name: gameTable.players[playerId]?.name ?? '',
    isGrey: isOut(playerId, gameTable),
  }));
  const onTouch = () => {
    // A player who is out keeps the touch area and its label, but a touch is neither reported nor
    // passed on.
    if (!isGrey) {
      mixpanelEvent(MixpanelEvents.PROFILE_IMAGE_CLICKED, { playerPosition: userHome });
      GlobalTouchController.getInstance().emitTouchEvent(TouchType.PROFILE_IMAGE, { playerId });
    }
  };
  return (
    <View style={gameTableProfileViewType[userHome].profileImageContainerStyle}>
      <TouchDown label={`Picture of ${name}`} onTouch={onTouch}>
        <View style={isGrey && styles.shade}>
          <View style={isGrey && styles.grey}>
            {/* Placeholder. Stays visible if the player has no image, or if it can't be loaded. */}
            <Image source={lobbyImages.fallbackProfileImage} style={styles.picture} />
            {picture !== '' && (
              <Image source={{ uri: picture }} style={[styles.picture, styles.own]} />
            )}
          </View>
        </View>
      </TouchDown>
    </View>
  );
}

const SIZE = normalize(50);

/**
 * `own` lies exactly over the placeholder, as both have the same size. For a player who is out,
 * the images have an opacity of 0.4 over a black circle. This darkens them; without the circle,
 * the board would show through.
 */
const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE },
  own: { position: 'absolute' },
  shade: { borderRadius: SIZE / 2, backgroundColor: COLORS.Black },
  grey: { opacity: 0.4 },
});
