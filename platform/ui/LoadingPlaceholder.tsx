import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from './Loader';

/** Milliseconds that a screen or a dialog may take without a word. */
const PATIENCE = 500;

/** Stands where code is still on its way. Leaves the ground in sight, and lets touches through. */
export function LoadingPlaceholder() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.place}>
      <Loader isLoading={isSlow} customStyle={styles.ground} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  ground: { backgroundColor: 'transparent' },
});
