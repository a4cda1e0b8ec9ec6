/*
 * Tests which screens `RootStack` can open and which of them a swipe can close. Each test
 * registers areas with fake screens, renders the home stack in a real navigation container and
 * waits for the first text. It then calls `navigate`, which reaches the stack through
 * `navigationRef`. Registration has to come first, because the stack looks up its screens while it
 * renders.
 */
import { navigate } from '@app/navigation/actions';
import { navigationRef } from '@device/screen/navigation';
import { registerAreas } from '@platform/core/area';
import { AppUpdateRoutes, PlatformRoutes } from '@platform/core/routes';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Platform, Text } from 'react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { RootStack } from './RootStack';

/**
 * Has the shape of a dynamic import, a promise of a module with a `default` component, so the
 * stack loads it like a real screen.
 */
const showing = (text: string) => async () => ({ default: () => <Text>{text}</Text> });

test('navigation opens the screens that areas have registered, and ignores other routes', async () => {
  registerAreas({ screens: { GameDetails: showing('home'), Missions: showing('missions') } });
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <RootStack slot="home" />
    </NavigationContainer>,
  );
  await screen.findByText('home');
  // React Navigation logs an error in development when no navigator handles an action, which the
  // next step causes on purpose.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await act(async () => navigate(PlatformRoutes.KYC_UPDATE));
  expect(navigationRef.getCurrentRoute()?.name).toBe('GameDetails');
  await act(async () => navigate(PlatformRoutes.MISSIONS));
  await screen.findByText('missions');
});

test.each([
  ['ios', PlatformRoutes.MISSIONS, true],
  ['ios', AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE, false],
  ['android', PlatformRoutes.MISSIONS, false],
] as const)('on %s, %s can be swiped away: %s', async (phone, route, canSwipe) => {
  // Set before rendering, because the iOS case relies on the stack's own default for the platform:
  // `RootStack` only ever switches the swipe off.
  jest.replaceProperty(Platform, 'OS', phone);
  registerAreas({
    screens: {
      GameDetails: showing('home'),
      Missions: showing('next'),
      immediateinappupdate: showing('next'),
    },
  });
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <RootStack slot="home" />
    </NavigationContainer>,
  );
  await screen.findByText('home');
  await act(async () => navigate(route));
  await screen.findByText('next');
  // Each card has its own handler, and cards render from the bottom up, so the last one belongs to
  // the screen just opened.
  const inFront = screen.UNSAFE_getAllByType(PanGestureHandler).at(-1);
  expect(inFront?.props.enabled).toBe(canSwipe);
});
