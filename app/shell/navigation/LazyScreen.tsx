import type { ScreenEntry, ScreenProps } from '@platform/core/screenRegister';
import { type ComponentType, memo, useEffect, useState } from 'react';
import { View } from 'react-native';

const loaded = new Map<ScreenEntry, ComponentType<ScreenProps>>();

/** Fetches a screen's code, so that the screen opens at once. */
export async function loadScreen(entry: ScreenEntry) {
  const { default: screen } = await entry.load();
  loaded.set(entry, screen);
  return screen;
}

/**
 * A screen whose code is loaded when it first opens. Not by `lazy` and `Suspense`, which keep a
 * screen back for 300 ms once its place was seen empty.
 */
export const LazyScreen = memo(({ entry, ...props }: ScreenProps & { entry: ScreenEntry }) => {
  const [Screen, setScreen] = useState(() => loaded.get(entry));
  useEffect(() => {
    if (!Screen) {
      loadScreen(entry).then(
        (screen) => setScreen(() => screen),
        (error) =>
          setScreen(() => {
            throw error;
          }),
      );
    }
  }, [entry, Screen]);
  return Screen ? <Screen {...props} /> : <View style={{ flex: 1 }} />;
});
