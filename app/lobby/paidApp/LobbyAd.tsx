import { IS_FREE_APP } from '@app/config/environment';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { BANNER } from './bannerSize';
import { PaidAppAd } from './PaidAppAd';
import { upgradeConfig } from './upgradeConfig';

/**
 * Banners for the paid app above the battles. Their space is reserved from the start: if the
 * battles moved when the banners appear, the player could press an advertisement by mistake.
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
