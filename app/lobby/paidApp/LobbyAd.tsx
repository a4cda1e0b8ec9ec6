import { IS_FREE_APP } from '@app/config/environment';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { BANNER } from './bannerSize';
import { PaidAppAd } from './PaidAppAd';
import { upgradeConfig } from './upgradeConfig';

/**
 * Keeps the banners' place from the start: none of the battles below may move away from under a
 * finger, which would then press the advertisement.
 */
export function LobbyAd() {
  return IS_FREE_APP && upgradeConfig().adCarousel?.shouldShow ? (
    <View style={styles.place}>
      <PaidAppAd place="aboveBattles" />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  place: {
    alignSelf: 'center',
    width: BANNER.width,
    height: BANNER.height + BANNER.line,
    borderRadius: normalize(8),
    backgroundColor: COLORS.purple8,
    overflow: 'hidden',
  },
});
