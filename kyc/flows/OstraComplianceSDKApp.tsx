import { navigationRef } from '@device/screen/navigation';
import { useTheme } from '@kyc/base/theme/context';
import { ErrorBoundary } from '@kyc/base/ui/ErrorBoundary';
import { GlobalConfigProvider } from '@kyc/engine/context';
import type { SdkScreen } from '@kyc/engine/sdkNavigation';
import { DefaultTheme, ThemeProvider } from '@react-navigation/native';
import { useMemo } from 'react';
import { MainStackNavigator } from './stacks';

interface Props {
  route: { params?: Pick<SdkScreen, 'isSheet'> };
}

/** The identity check's place among the screens of the app. */
export default function OstraComplianceSDKApp({ route }: Props) {
  const { colors } = useTheme();
  const background = route.params?.isSheet ? 'transparent' : colors.background;
  // What lies behind all of them.
  const ground = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }),
    [background],
  );
  return (
    <GlobalConfigProvider>
      <ErrorBoundary onBackPress={() => navigationRef.goBack()}>
        <ThemeProvider value={ground}>
          <MainStackNavigator />
        </ThemeProvider>
      </ErrorBoundary>
    </GlobalConfigProvider>
  );
}
