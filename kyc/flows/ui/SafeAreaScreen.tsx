import { RootContainer } from '@kyc/base/ui/layout';
import { useContext } from 'react';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Root view of a screen, with padding for the phone's status bar and navigation bar. */
export function SafeAreaScreen({ style, ...rest }: ViewProps) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <RootContainer
      {...rest}
      style={[{ paddingTop: insets?.top, paddingBottom: insets?.bottom }, style]}
    />
  );
}
