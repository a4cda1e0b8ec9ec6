import type { ScreenEntry, ScreenProps } from '@platform/core/screens';
import {
  type ComponentType,
  type LazyExoticComponent,
  lazy,
  type ReactNode,
  Suspense,
} from 'react';
import { View } from 'react-native';

type LazyScreen = LazyExoticComponent<ComponentType<ScreenProps>>;

const loaded = new Map<ScreenEntry, LazyScreen>();

/**
 * A screen whose code is loaded when it first opens. One component an entry, since navigators
 * start a screen afresh when its component changes.
 */
export function lazyScreen(entry: ScreenEntry) {
  const screen = loaded.get(entry) ?? lazy(entry.load);
  loaded.set(entry, screen);
  return screen;
}

/** Goes round each screen of a navigator, to bridge the moment in which its code arrives. */
export function screenLayout({ children }: { children: ReactNode }) {
  return <Suspense fallback={<View style={{ flex: 1 }} />}>{children}</Suspense>;
}
