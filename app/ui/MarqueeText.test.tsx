/*
 * Gives the box and the text fake widths, then reads the shift at chosen times.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { MarqueeText } from './MarqueeText';

const setWidth = (view: typeof screen.root, width: number) =>
  fireEvent(view, 'layout', { nativeEvent: { layout: { width } } });

/**
 * Reads the animated style from the rendered tree: the outer box's first child is the moving line.
 */
function shift(): unknown {
  const box = screen.toJSON() as ReactTestRendererJSON;
  const [line] = (box.children ?? []) as ReactTestRendererJSON[];
  return line?.props.jestAnimatedStyle.value.transform[0].translateX;
}

test('a text that is wider than its box moves to its end and back, again and again', () => {
  jest.useFakeTimers();
  render(<MarqueeText text="A long text" />);
  setWidth(screen.root, 100);
  setWidth(screen.getByText('A long text'), 140);
  // Each move takes 1 s, after a pause of 1 s.
  const shifts = [2500, 2000, 2000, 2000].map((ms) => {
    act(() => jest.advanceTimersByTime(ms));
    return shift();
  });
  // The readings at 2.5, 4.5, 6.5 and 8.5 s each fall into the middle of a pause.
  expect(shifts).toEqual([-40, 0, -40, 0]);
});
