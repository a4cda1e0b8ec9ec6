/*
 * Puts simulated parts under the real app: axios hands its requests to `transmit`, stored values
 * live in the in-memory disk, and a search status passes `onStatus` on its way to the app's own
 * handler. Display components render nothing or plain elements, of which `buttons` looks up
 * 'Touchable' and 'Layer' by name to find what the player can press.
 */
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import type { InternalAxiosRequestConfig } from 'axios';
import { createElement, type ReactNode } from 'react';

// Mocks for the layers below the app, and for components that only display something. They must be
// loaded before the app.
jest.mock('axios', () => {
  const axios = jest.requireActual('../../node_modules/axios/dist/node/axios.cjs');
  // `simulatedNetwork` itself imports axios, so it is required only when a call is sent. Requiring
  // it while this factory runs would be a circular import.
  axios.defaults.adapter = (config: InternalAxiosRequestConfig) =>
    require('./simulatedNetwork').transmit(config);
  return axios;
});
jest.mock('@app/server/matchStatus', () => {
  const matchStatus = jest.requireActual('@app/server/matchStatus');
  const processGameSearchMsg = (status: BattleMatchStatus) => {
    // The checker hears of the status before the real handler can change the app's state.
    require('./simulatedNetwork').simulatedNetwork.onStatus(status);
    return matchStatus.processGameSearchMsg(status);
  };
  return { ...matchStatus, processGameSearchMsg };
});
jest.mock('@device/store/storage', () => require('./disk'));
jest.mock('@device/services/collector', () => ({ collect() {} }));
jest.mock('@device/dialogs/toast', () => ({ showToast: jest.fn() }));
jest.mock('@app/connection/battleLog', () => ({
  urlForLog: String,
  Logger: { write() {}, writeLogsForMatchmaking() {}, cleanMatchmakingLogs() {}, publishLogs() {} },
}));
jest.mock('@app/gametable/protocol/battleLogUpload', () => ({ uploadFilesToServer() {} }));
// Leaves out the simulated players of the leagues, because calculating thousands of them would take
// most of the time.
jest.mock('../../backend/leagues/simulatedPlayers', () => ({
  simulatePlayers: () => ({ entries: [], joinedBy: () => 0 }),
}));

/**
 * Jest moves `jest.mock` calls above the other code and rejects outer variables in their factories
 * unless the names start with `mock`.
 */
const mockNothing = () => null;
/**
 * A hidden layer must render nothing, since `buttons` searches only the last 'Layer' it finds.
 */
const mockLayer = ({ isVisible = true, children }: { isVisible?: boolean; children: ReactNode }) =>
  isVisible && createElement('Layer', {}, children);
jest.mock('@app/matchmaking/search/BattleMatchmaking', () => ({ BattleMatchmaking: mockNothing }));
jest.mock('@app/matchmaking/search/contest/ContestMatchmaking', () => ({
  ContestMatchmaking: mockNothing,
}));
jest.mock('@app/matchmaking/search/HeaderView', () => ({ HeaderView: mockNothing }));
jest.mock('@app/ui/Image', () => ({ Image: mockNothing }));
jest.mock('@app/ui/FixedWidthDigits', () => ({ FixedWidthDigits: mockNothing }));
jest.mock('@app/ui/ModalView', () => ({ ModalView: mockLayer }));
jest.mock('@app/ui/dialogs/ModalLayer', () => ({ ModalLayer: mockLayer }));
jest.mock('@platform/ui/ButtonBackground', () => ({ ButtonBackground: mockNothing }));
jest.mock('@app/ui/Text', () => ({ Text: 'Text' }));
jest.mock('@app/ui/TouchableView', () => ({ TouchableView: 'Touchable' }));
