/*
 * Checks that `getAppConfig` still delivers its file when the session ends before the reply, using
 * the real store and a faked network.
 */
import '@app/store/rootStore';
import { actionTypes, setUserData } from '@platform/core/actions/auth';
import { dispatchAction } from '@platform/core/store';
import type { InternalAxiosRequestConfig } from 'axios';
import { getAppConfig } from './api';

jest.mock('axios', () => {
  const axios = jest.requireActual('axios');
  // Only the adapter is replaced, so the rest of axios still runs.
  axios.default.defaults.adapter = async (config: InternalAxiosRequestConfig) => ({
    status: 200,
    statusText: '',
    headers: {},
    data: { common: {} },
    config,
  });
  return axios;
});

test('the settings file arrives even if the player signs out during the request', async () => {
  dispatchAction(setUserData({ userId: 1, sid: 'first' }));
  const file = getAppConfig();
  // The request isn't awaited yet, so the sign-out comes before its result is read.
  dispatchAction({ type: actionTypes.LOGOUT_USER_SUCCEEDED });
  expect(await file).toMatchObject({ isError: false, data: { common: {} } });
});
