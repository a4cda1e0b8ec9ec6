/*
 * Checks the limits without running an animation: the mocked library function returns the easing
 * it receives, so the test can call it with any progress.
 */
import { withTiming } from './withTiming';

jest.mock('react-native-reanimated', () => ({
  Easing: { quad: (progress: number) => progress * progress, inOut: (easing: unknown) => easing },
  withTiming: (_: number, { easing }: { easing: unknown }) => easing,
}));

test('withTiming limits the progress to 0 to 1, also after a late frame', () => {
  const easing = withTiming(1, { easing: (progress) => progress }) as unknown as (
    progress: number,
  ) => number;
  expect([-0.3, 0, 0.4, 1, 1.2].map(easing)).toEqual([0, 0, 0.4, 1, 1]);
});
