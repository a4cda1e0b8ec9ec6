import { mixpanelEvent } from '@app/analytics';
import { useShallowSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { GlobalTouchController, TouchType } from '../board/GlobalTouchController';
import { TouchDown } from '../hud/TouchDown';
import { gameTableProfileViewType, type Place } from './places';
import { isOut } from './seating';

interface Props {
  userHome: Place;
  playerId: number;
}

export function ProfileImage({ userHome, playerId }: Props) {
  const { picture, name, isGrey } = useShallowSelector(({ gameTable }) => ({
    picture: gameTable.players[playerId]?.picture ?? '',
    name: gameTable.players[playerId]?.name ?? '',
    isGrey: isOut(playerId, gameTable),
  }));
  const onTouch = () => {
    if (!isGrey) {
      mixpanelEvent('MPF_PROFILE_IMAGE_CLICKED', { playerPosition: userHome });
      GlobalTouchController.getInstance().emitTouchEvent(TouchType.PROFILE_IMAGE, { playerId });
    }
  };
  const source = { uri: picture };
  return (
    <View style={gameTableProfileViewType[userHome].profileImageContainerStyle}>
      <TouchDown label={`Picture of ${name}`} onTouch={onTouch}>
        <Image
          source={source}
          tintColor={isGrey ? COLORS.Black : undefined}
          style={styles.picture}
        />
        {isGrey && <Image source={source} style={[styles.picture, styles.veil]} />}
      </TouchDown>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: normalize(50), height: normalize(50) },
  veil: { position: 'absolute', opacity: 0.4 },
});
