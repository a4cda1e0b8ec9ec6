/*
 * Checks that an alert text is announced once when it appears and once when its words change,
 * while a render that changes only the style adds nothing.
 */
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { textForRole } from './textForRole';

test('a text with the role "alert" is announced when it appears and changes, but not at each render', () => {
  const Text = textForRole({ role: 'alert' });
  const { rerender } = render(<Text>Wrong code</Text>);
  rerender(<Text style={{ opacity: 1 }}>Wrong code</Text>);
  // Passes the text in parts, which have to be announced as one string.
  rerender(<Text>{[2, ' attempts left']}</Text>);
  expect(jest.mocked(AccessibilityInfo.announceForAccessibility).mock.calls).toEqual([
    ['Wrong code'],
    ['2 attempts left'],
  ]);
});
