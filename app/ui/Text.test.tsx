import { normalize } from '@platform/core/screen';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Text, type TextProps } from './Text';

function styleOf(props: TextProps) {
  render(<Text {...props}>words</Text>);
  return StyleSheet.flatten(screen.getByText('words').props.style);
}

test.each<[string, TextProps, object]>([
  [
    'its defaults',
    {},
    { fontFamily: 'Poppins-Regular', color: '#ffffff', fontSize: normalize(12) },
  ],
  ['a number as weight', { weight: '600' }, { fontFamily: 'Poppins-Medium' }],
  [
    'a weight in the style over the property',
    { weight: 'light', style: { fontWeight: 'bold', fontSize: 13 } },
    { fontFamily: 'Poppins-Bold', fontSize: 13 },
  ],
])('writes in %s', (_, props, expected) => {
  expect(styleOf(props)).toMatchObject(expected);
  expect(styleOf(props)).not.toHaveProperty('fontWeight');
});
