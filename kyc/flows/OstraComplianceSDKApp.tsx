import { ErrorBoundary } from '@kyc/base/ui/ErrorBoundary';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { complianceSdkContext } from '@kyc/engine/context';
import { navigationRef } from '@kyc/engine/navigation';
import type { SdkScreen } from '@kyc/engine/sdkNavigation';
import { DefaultTheme, ThemeProvider } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { MainStackNavigator } from './stacks';

interface Props {
  route: { params?: Pick<SdkScreen, 'isSheet'> };
}

/** The identity check's place among the screens of the app. */
export default function OstraComplianceSDKApp({ route }: Props) {
  const [config] = useState(Bootstrap.getGlobalConfig);
  const background = route.params?.isSheet ? 'transparent' : config.theme.colors.background;
  // What lies behind all of them.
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
