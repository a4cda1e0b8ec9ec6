/*
 * Gives the gallery's pages their common layout: a small caption above each component, and larger
 * headings between groups.
 */
import { Text } from '@app/ui/Text';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Shows a component, or one of its states, below its name. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text color={PALETTE.link} fontSize={10}>
        {name}
      </Text>
      {children}
    </View>
  );
}

export function Heading({ text }: { text: string }) {
  return (
    <Text fontSize={20} style={styles.heading} weight="semibold">
      {text}
    </Text>
  );
}

/**
 * `normalize` runs once, at import, so these distances stay as they are if the window changes size
 * later.
 */
const styles = StyleSheet.create({
  sample: { gap: normalize(6), marginBottom: normalize(16) },
  heading: { marginTop: normalize(12), marginBottom: normalize(12) },
});
