import { withTiming } from './withTiming';

jest.mock('react-native-reanimated', () => ({
  Easing: { quad: (part: number) => part * part, inOut: (easing: unknown) => easing },
  withTiming: (_: number, { easing }: { easing: unknown }) => easing,
}));

test('a late frame moves nothing below its beginning or past its end', () => {
  const easing = withTiming(1, { easing: (part) => part }) as unknown as (part: number) => number;
  expect([-0.3, 0, 0.4, 1, 1.2].map(easing)).toEqual([0, 0, 0.4, 1, 1]);
});
