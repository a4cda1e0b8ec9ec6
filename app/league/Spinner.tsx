import { normalize } from '@platform/core/screen';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** In the middle of a screen that waits for its content. */
export const Spinner = () => (
  <View style={styles.room}>
    <ActivityIndicator accessibilityLabel="Loading" size={normalize(100)} color="#C0ACDE" />
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
