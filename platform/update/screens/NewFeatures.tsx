/*
 * Puts a centred heading above the highlight list. Both the package screen and the store screen
 * use it.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { HighlightPoints } from '@platform/ui/featurePopup/HighlightPoints';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';

/** List of the new version's features. */
export function NewFeatures({ highlights }: { highlights?: readonly string[] }) {
  // The heading appears even without highlights. `highlights` may be undefined and is passed on as
  // it is, so `HighlightPoints` receives that case.
  return (
    <View style={styles.news}>
      <VXText style={styles.heading} type={fontType.BC_20} weight={FONTS.semiBold}>
        {textsOf('appUpdate')('newExperience')}
      </VXText>
      <HighlightPoints highLights={highlights} />
    </View>
  );
}

const styles = StyleSheet.create({
  news: { marginVertical: normalize(12) },
  heading: { textAlign: 'center' },
});
