import { RootContainer } from '@kyc/base/ui/layout';
import { useContext } from 'react';
import type { ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** A whole screen, clear of what the phone itself shows at its edges. */
export function Frame({ style, ...rest }: ViewProps) {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <RootContainer
      {...rest}
      style={[{ paddingTop: insets?.top, paddingBottom: insets?.bottom }, style]}
    />
  );
}
