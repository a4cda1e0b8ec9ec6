import { ErrorBoundary } from '@kyc/base/ui/ErrorBoundary';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { complianceSdkContext } from '@kyc/engine/context';
import { navigationRef } from '@kyc/engine/navigation';
import { DefaultTheme, ThemeProvider } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { MainStackNavigator } from './stacks';

/** The identity check's place among the screens of the app. */
export default function OstraComplianceSDKApp() {
  const [config] = useState(Bootstrap.getGlobalConfig);
  const { background } = config.theme.colors;
  // What lies behind a sheet that is the only thing on its screen.
  const ground = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }),
    [background],
  );
  return (
    <complianceSdkContext.Provider value={config}>
      <ErrorBoundary onBackPress={() => navigationRef.goBack()}>
        <ThemeProvider value={ground}>
          <MainStackNavigator />
        </ThemeProvider>
      </ErrorBoundary>
    </complianceSdkContext.Provider>
  );
}
