import { View, type ViewProps } from 'react-native';

/** View that screen readers read as one text. Browsers ignore labels of views without a role. */
export function ReadAs({ text, ...rest }: ViewProps & { text: string }) {
  return <View role="img" aria-label={text} {...rest} />;
}
