/*
 * Runs the story screen in a real stack navigator with two stories and fake timers. It first lets
 * their full time pass while another screen is in front, then again after returning to the
 * stories. The name of the current route shows which screen was closed, if any.
 */
import { navigationRef } from '@device/screen/navigation';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import StoryViewScreen from './StoryViewScreen';

jest.mock('./storyConfig', () => ({ getStoryLinks: () => ['a.webp', 'b.webp'] }));

const Stack = createStackNavigator();
const Empty = () => null;
/**
 * Has to match the time in `ProgressView`; with a smaller value the stories wouldn't reach their
 * end.
 */
const STORY_MS = 8000;

async function waitForAllStories(): Promise<void> {
  // One step for each story: the second timer starts only after React has rendered the second
  // story.
  for (const _ of [1, 2]) {
    await act(() => jest.advanceTimersByTimeAsync(STORY_MS));
  }
}

test('stories close at their end, but not a screen that was opened in front of them', async () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen component={Empty} name="Lobby" />
        <Stack.Screen component={StoryViewScreen as ComponentType<object>} name="StoryScreen" />
        <Stack.Screen component={Empty} name="MyProfile" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const currentRoute = () => navigationRef.getCurrentRoute()?.name;
  act(() => navigationRef.navigate('StoryScreen'));
  act(() => navigationRef.navigate('MyProfile'));
  await waitForAllStories();
  expect(currentRoute()).toBe('MyProfile');

  act(() => navigationRef.goBack());
  // The bar starts again from 0 when the screen regains focus, so the full 16 s are needed once
  // more.
  await waitForAllStories();
  expect(currentRoute()).toBe('Lobby');
});
