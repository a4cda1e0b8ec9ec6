/*
 * Draws two equal groups of shimmering shapes, each a small square above two wide cards, in place
 * of content that is still loading.
 */
import { Shimmer } from '@platform/ui/Shimmer';
import { StyleSheet, View } from 'react-native';

/** Placeholder for the referral pages while they load. */
export function LoaderComponent() {
  return (
    <View accessibilityLabel="Loading" style={styles.page}>
      <Section />
      <Section />
    </View>
  );
}

function Section() {
  // A fragment rather than a view, so the `gap` of the page also separates the shapes within a
  // section.
  return (
    <>
      <Shimmer
        color="rgba(255, 255, 255, 0.3)"
        duration={1000}
        height={32}
        style={styles.title}
        width={32}
      />
      <Shimmer height={123} style={styles.card} width="100%" />
      <Shimmer height={123} style={styles.card} width="100%" />
    </>
  );
}

const styles = StyleSheet.create({
  page: { marginHorizontal: 8, marginTop: 16, gap: 12 },
  title: { borderRadius: 8 },
  card: { borderRadius: 4 },
});
