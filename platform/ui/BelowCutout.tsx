import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Fills its parent, except for the area beside the camera. Don't add the top inset again inside,
 * unless it is for a `ModalWindow`, which covers the whole screen.
 */
export function BelowCutout({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.fill, { marginTop: top }]}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
