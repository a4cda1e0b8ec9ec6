import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from './Loader';

/** The loading animation appears only if the code takes longer than this. */
const LOADER_DELAY_MS = 500;

/** Shown while the code of a screen or dialog loads. Transparent, and lets touches through. */
export function LoadingPlaceholder() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), LOADER_DELAY_MS);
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
