// By itself: the first screen shows none of the others.
import liveCount from '@app/assets/animations/liveCount.json';
import { appSetting } from '@app/store/appSettings';
import { useAppSelector } from '@app/store/rootStore';
import { priceSeparationWithComma } from '@app/ui/amounts';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

export function OnlinePlayerCount() {
  const count = useAppSelector((state) => state.cashGame.onlinePlayerCount);
  const threshold = appSetting(({ cashAppData }) => cashAppData.gameLobby.onlineCountThreshold);
  return (
    <Row contentGravity="flex-start" gap={normalize(4)}>
      <LottieView source={liveCount} style={styles.live} loop />
      <Text fontSize={10} lineHeight={normalize(14)} color={COLORS.White6}>
        {onlineCountText(count, threshold)}
      </Text>
    </Row>
  );
}

/** A small number says little, so below the threshold the threshold itself is shown. */
function onlineCountText(count: number, threshold: number): string {
  return count < threshold
    ? `${threshold}+ Online`
    : `${priceSeparationWithComma(count, false)} Online`;
}

const styles = StyleSheet.create({ live: { width: normalize(14), height: normalize(14) } });
