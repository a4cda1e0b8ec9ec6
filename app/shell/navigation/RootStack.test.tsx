import { navigate } from '@app/navigation/actions';
import { navigationRef } from '@kyc/engine/navigation';
import { join } from '@platform/core/area';
import { PlatformRoutes } from '@platform/core/routes';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RootStack } from './RootStack';

const showing = (text: string) => async () => ({ default: () => <Text>{text}</Text> });

test('opens what areas have registered, and stays where it is for the rest', async () => {
  join({ screens: { GameDetails: showing('home'), Missions: showing('missions') } });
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
  await screen.findByText('missions');
});
