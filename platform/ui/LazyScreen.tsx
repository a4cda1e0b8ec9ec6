import type { ScreenProps } from '@platform/core/area';
import { type Part, usePart } from '@platform/core/parts';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from './Loader';

/** Milliseconds that a screen may take without a word. */
const PATIENCE = 500;

/** A screen whose code is loaded when it first opens. */
export const LazyScreen = memo(({ part, ...props }: ScreenProps & { part: Part<ScreenProps> }) => {
  const Screen = usePart(part);
  return Screen ? <Screen {...props} /> : <Arriving />;
});

/** Leaves the navigator's ground in sight. */
function Arriving() {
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
  place: { flex: 1 },
  ground: { backgroundColor: 'transparent' },
});
