import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

export const DashedLine = () => (
  <View style={styles.clip}>
    <View style={styles.line} />
  </View>
);

// Phones draw dashed borders only on all four sides. The container hides all but the top one.
const styles = StyleSheet.create({
  clip: { height: 1, overflow: 'hidden' },
  line: { height: normalize(4), borderWidth: 1, borderStyle: 'dashed', borderColor: '#6F4BB5' },
});
