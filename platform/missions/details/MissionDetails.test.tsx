/*
 * Opens the details in a real stack navigator, between an empty list screen and an empty task
 * screen, and follows one mission from its start to its end. The navigator is needed because the
 * screen loads and closes depending on whether it has the focus.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { dataChanged } from '@platform/core/serverData';
import { platformReducers } from '@platform/core/slices';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { getActiveMissionsList, type MissionItem } from '../missionsApi';
import { MISSION_STATUS } from '../vocabulary';
import MissionDetails from './MissionDetails';

jest.mock('../missionsApi');
jest.mock('../events');

const Empty = () => null;
const Stack = createStackNavigator();

const toDo: MissionItem = { id: 'a', missionId: 'a', mName: 'Play', btnTxt: 'Play Now', expiry: 0 };
/**
 * Sets the reply for all later requests, until it is set again. Replies with `Once` go first.
 */
const send = (...list: MissionItem[]) =>
  jest
    .mocked(getActiveMissionsList)
    .mockResolvedValue({ status: { success: true }, data: { list } });

test('a visible mission follows the server, and closes when it has ended', async () => {
  const store = createStore(combineReducers(platformReducers));
  KivoraPlatform.setStoreInstance(store);
  const ref = createNavigationContainerRef<Record<string, object | undefined>>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={ref}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Missions" component={Empty} />
          <Stack.Screen name="MissionDetails" component={MissionDetails as ComponentType} />
          <Stack.Screen name="Task" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const route = () => ref.getCurrentRoute()?.name;
  const params = { ...toDo, missionStatus: MISSION_STATUS.ACTIVE, page: 'Missions' };
  // This request never ends, so the button below can come only from the route parameters.
  jest.mocked(getActiveMissionsList).mockReturnValueOnce(new Promise(() => {}));
  await act(async () => ref.navigate('MissionDetails', params));
  screen.getByLabelText('Play Now');

  await act(async () => ref.navigate('Task'));
  // While the task covers the details, a new connection must not cause a request, so the count has
  // to stay the same.
  const requests = jest.mocked(getActiveMissionsList).mock.calls.length;
  await act(async () => dataChanged('connection'));
  expect(getActiveMissionsList).toHaveBeenCalledTimes(requests);
  send({ ...toDo, isClaim: true, isClaimBtn: true });
  // Going back gives the details the focus again, which loads the mission in its claimable state.
  await act(async () => ref.goBack());
  screen.getByLabelText('Claim Reward');

  // A single failed request must not be taken for the end of the mission.
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(undefined);
  await act(async () => dataChanged('connection'));
  screen.getByLabelText('Claim Reward');

  // An empty list from a successful request does mean that the mission has ended, so the screen
  // closes itself.
  send();
  await act(async () => dataChanged('newDay'));
  expect(route()).toBe('Missions');
});
