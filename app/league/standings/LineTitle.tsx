/*
 * Renders a section title of the leaderboard list with a star on each side and a line that runs to
 * the edge.
 */
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const Star = () => (
  <Text fontSize={6} color="#E2D4F0">
    ✦
  </Text>
);

/** Title of a section in the leaderboard list, between two pale lines. */
export function LineTitle({ children }: { children: ReactNode }) {
  return (
    <Row gap={normalize(6)}>
      <View style={styles.line} />
      <Star />
      {children}
      <Star />
      <View style={styles.line} />
    </Row>
  );
}

/**
 * Both lines have flex 1 and share the free width equally, which keeps the title centered whatever
 * its length.
 */
const styles = StyleSheet.create({
  line: { flex: 1, height: 1, backgroundColor: 'rgba(226, 212, 240, 0.2)' },
});
