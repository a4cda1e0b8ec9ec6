/*
 * Replays focus and text events on the four boxes, in orders that occur when typing is faster than
 * the focus, and compares the code that results.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { OTPInput } from './OTPInput';
import { type CodeBoxes, emptyCode } from './oneTimeCode';

/**
 * Copy of the code from the latest render, for the check after the last step.
 */
let code: CodeBoxes;

function Form() {
  const [entered, setEntered] = useState(emptyCode);
  code = entered;
  return <OTPInput code={entered} isWrong={false} onEnter={setEntered} />;
}

type Step = [event: 'focus' | 'changeText', box: number, text?: string];

// In the first case, "12" arrives in box 0 while box 1 is empty, so the 2 goes to box 1. In the
// second, focusing box 1 has ended that state, so the same text replaces the 1.
test.each<[string, Step[], string]>([
  [
    'typed before the focus has moved go into the next boxes',
    [
      ['focus', 0],
      ['changeText', 0, '1'],
      ['changeText', 0, '12'],
      ['focus', 1],
      ['changeText', 1, '3'],
      ['focus', 2],
      ['focus', 3],
      ['changeText', 3, '4'],
    ],
    '1234',
  ],
  [
    'typed into a filled box after a tap replace its digit',
    [
      ['focus', 0],
      ['changeText', 0, '1'],
      ['focus', 1],
      ['focus', 0],
      ['changeText', 0, '12'],
    ],
    '2',
  ],
])('digits of the code that are %s', (_, steps, expected) => {
  render(<Form />);
  for (const [event, box, text] of steps) {
    // Steps count the boxes from 0, their labels from 1.
    fireEvent(screen.getByLabelText(`Digit ${box + 1} of 4`), event, text);
  }
  expect(code.join('')).toBe(expected);
});
