import { navigationRef } from '@kyc/engine/navigation';
import { PlatformRoutes } from '@platform/core/routes';
import { screens } from '@platform/core/screenRegister';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigate } from './actions';
import { RootStack } from './RootStack';

const showing = (text: string) => ({ load: async () => ({ default: () => <Text>{text}</Text> }) });

test('opens what areas have registered, and stays where it is for the rest', async () => {
  screens.add('GameDetails', showing('home'));
  screens.add(PlatformRoutes.MISSIONS, showing('missions'));
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <RootStack slot="home" onRouteChange={() => {}} />
    </NavigationContainer>,
  );
  await screen.findByText('home');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await act(async () => navigate(PlatformRoutes.KYC_UPDATE));
  expect(navigationRef.getCurrentRoute()?.name).toBe('GameDetails');
  await act(async () => navigate(PlatformRoutes.MISSIONS));
  screen.getByText('missions');
});
