import { View, type ViewProps } from 'react-native';

/** View that screen readers read as one text, whatever it contains. */
export function ReadAs({ text, ...rest }: ViewProps & { text: string }) {
  return <View accessible={text !== ''} accessibilityLabel={text} {...rest} />;
}
