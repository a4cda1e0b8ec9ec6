import { useAppSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { StyleSheet, View } from 'react-native';
import { gameTableProfileViewType, type Place } from './places';

interface Props {
  userHome: Place;
  playerId: number;
}

export function PlayerName({ userHome, playerId }: Props) {
  const name = useAppSelector(({ gameTable: { players, userInfo, turnInfo } }) => {
    const ownName = players[playerId]?.name ?? '';
    if (playerId === userInfo.playerId) {
      return `${ownName} (You)`;
    }
    return turnInfo.turnId ? ownName : 'joining...';
  });
  return (
    <View style={[styles.box, gameTableProfileViewType[userHome].playerName]}>
      <Text fontSize={11} weight="medium" numberOfLines={1} textAlign="center">
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ box: { maxWidth: '70%' } });
