/*
 * Checks the style that reaches the platform: defaults, the choice of the font family, and which
 * of two weights wins.
 */
import { normalize } from '@platform/core/screen';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Text, type TextProps } from './Text';

function styleOf(props: TextProps) {
  // `screen` refers to the latest render, so a test can call this twice and still find a single
  // text.
  render(<Text {...props}>words</Text>);
  return StyleSheet.flatten(screen.getByText('words').props.style);
}

test.each<[string, TextProps, object]>([
  [
    'is white, in Poppins Regular and of size 12 by default',
    {},
    { fontFamily: 'Poppins-Regular', color: '#ffffff', fontSize: normalize(12) },
  ],
  ['with the weight 600 uses Poppins Medium', { weight: '600' }, { fontFamily: 'Poppins-Medium' }],
  [
    'uses the weight of its style instead of its weight property',
    { weight: 'light', style: { fontWeight: 'bold', fontSize: 13 } },
    { fontFamily: 'Poppins-Bold', fontSize: 13 },
  ],
])('a text %s', (_, props, expected) => {
  expect(styleOf(props)).toMatchObject(expected);
  // The family name already contains the weight, so none may remain beside it.
  expect(styleOf(props)).not.toHaveProperty('fontWeight');
});
