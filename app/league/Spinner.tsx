import { normalize } from '@platform/core/screen';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Loading indicator in the centre of the free space. */
export const Spinner = () => (
  <View style={styles.room}>
    <ActivityIndicator accessibilityLabel="Loading" size={normalize(100)} color="#C0ACDE" />
  </View>
);

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
