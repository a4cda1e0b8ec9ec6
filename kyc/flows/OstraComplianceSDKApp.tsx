/*
 * Wraps the SDK's navigator in its configuration, an error boundary and a navigation theme whose
 * background depends on how the screen was opened.
 */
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

/** Root of the KYC SDK's screens. The app registers it as one of its own screens. */
export default function OstraComplianceSDKApp({ route }: Props) {
  const { colors } = useTheme();
  // A sheet needs a transparent background, or the navigator would paint over what lies behind it.
  const background = route.params?.isSheet ? 'transparent' : colors.background;
  // Keeps the same theme object until the background changes, so that other renders don't update
  // every reader of the navigation theme.
  const navigationTheme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }),
    [background],
  );
  return (
    <GlobalConfigProvider>
      <ErrorBoundary onBackPress={() => navigationRef.goBack()}>
        <ThemeProvider value={navigationTheme}>
          <MainStackNavigator />
        </ThemeProvider>
      </ErrorBoundary>
    </GlobalConfigProvider>
  );
}
