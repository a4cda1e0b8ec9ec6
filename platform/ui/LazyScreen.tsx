import type { ScreenProps } from '@platform/core/area';
import { type Part, usePart } from '@platform/core/parts';
import { memo } from 'react';
import { Arriving } from './Arriving';

/** A screen whose code is loaded when it first opens. */
export const LazyScreen = memo(({ part, ...props }: ScreenProps & { part: Part<ScreenProps> }) => {
  const Screen = usePart(part);
  return Screen ? <Screen {...props} /> : <Arriving />;
});
