import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { windowSize } from '../screen/windowSize';

/**
 * Limits the app to the width from which it calculates its sizes. On tablets and unfolded foldables
 * it is a column in the middle of the window.
 */
export function AppColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: windowSize.width,
    // Hides what waits beside the column, such as the closed menu.
    overflow: 'hidden',
  },
});
