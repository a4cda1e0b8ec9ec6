import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Lies over the rest of the screen; touches pass where it holds nothing. */
export function PageLayer({ children }: { level: 'window' | 'messages'; children: ReactNode }) {
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
