import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Layer above the rest of the screen. Touches beside its children reach the content below. */
export function PageLayer({
  children,
}: {
  level: 'window' | 'alert' | 'messages';
  children: ReactNode;
}) {
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
