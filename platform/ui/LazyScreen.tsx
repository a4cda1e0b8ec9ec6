/*
 * Shows a placeholder until the component for `part` is available, then renders it with the
 * remaining props; `memo` skips renders when no prop has changed.
 */
import type { ScreenProps } from '@platform/core/area';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { memo } from 'react';
import { LoadingPlaceholder } from './LoadingPlaceholder';

/** Screen whose code is loaded when it first opens. */
export const LazyScreen = memo(
  ({ part, ...props }: ScreenProps & { part: LazyComponent<ScreenProps> }) => {
    const Screen = useLazyComponent(part);
    return Screen ? <Screen {...props} /> : <LoadingPlaceholder />;
  },
);
