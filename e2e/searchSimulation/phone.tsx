import { BASE_URL, WS_URL } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { HandleForefeit } from '@app/gametable/dialogs/HandleForefeit';
import { CloseConnectionAndNavigateToLobby } from '@app/gametable/leaveTable';
import { GameTableWsHandler } from '@app/gametable/protocol/GameTableWsHandler';
import { useClientReady } from '@app/gametable/screen/tableHooks';
import TournamentEnded from '@app/league/dialogs/TournamentEnded';
import CancelSearch from '@app/lobby/dialogs/CancelSearch';
import SearchTimeout from '@app/lobby/dialogs/SearchTimeout';
import MatchMaking from '@app/matchmaking/search/MatchMaking';
import LeaderboardSearchTimeout from '@app/matchmaking/search/timeout/LeaderboardSearchTimeout';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { LobbyWebsocketManager } from '@app/server/LobbyWebsocketManager';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '@app/store/actions';
import { lobbySettings } from '@app/store/appSettings';
import { updateDialogAction } from '@app/store/dialogs';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { playerMemory } from '@app/store/playerMemory';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { hasResult } from '@app/store/table/gameTableReducer';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { sendAction } from '@platform/core/store';
import { type ComponentType, useSyncExternalStore } from 'react';
import { Provider } from 'react-redux';
import { create, type ReactTestInstance, type ReactTestRenderer } from 'react-test-renderer';
import { Socket, simulatedNetwork } from './simulatedNetwork';
import { actAs, type Owner } from './time';

Object.assign(globalThis, { WebSocket: Socket, IS_REACT_ACT_ENVIRONMENT: false });

interface Route {
  name: string;
  key: number;
  params: Record<string, unknown>;
}

const LOBBY: Route = { name: ROUTE_NAMES.Lobby, key: 0, params: {} };
let route = LOBBY;
/** Key of the newest screen. As in the real navigation, no two screens have the same key. */
let lastKey = LOBBY.key;
const routeListeners = new Set<() => void>();
const { platformConfig } = KivoraPlatform;
KivoraPlatform.initialize({ ...platformConfig, urls: { ...platformConfig.urls, BASE_URL } });
KivoraPlatform.setNavigationRef({
  current: {
    isReady: () => true,
    getCurrentRoute: () => route,
    getRootState: () => ({ routes: [{ name: route === LOBBY ? ROUTE_NAMES.Home : route.name }] }),
    // Does nothing, because it is only called to open the lobby when the lobby is already open.
    dispatch() {},
    resetRoot({ routes: [{ name, params = {} }] }: { routes: [Route] }) {
      lastKey += 1;
      route = name === ROUTE_NAMES.Home ? LOBBY : { name, params, key: lastKey };
      for (const notify of routeListeners) {
        notify();
      }
    },
  },
} as never);

export const currentRoute = () => route;

const DIALOGS: Record<string, ComponentType<{ info: never; onClose: () => void }>> = {
  CANCEL_SEARCH: CancelSearch,
  SEARCH_TIMEOUT: SearchTimeout,
  LEADERBOARD_SEARCH_TIMEOUT: LeaderboardSearchTimeout,
  LEADERBOARD_ENDED: TournamentEnded,
};

const Search = MatchMaking as ComponentType<{ route: object }>;

function Table() {
  useClientReady();
  const battleURL = useAppSelector(({ gameSearch }) => gameSearch.gameState.battleURL ?? '');
  return <GameTableWsHandler battleURL={battleURL} />;
}

function Screens() {
  const { name, key, params } = useSyncExternalStore((notify) => {
    routeListeners.add(notify);
    return () => routeListeners.delete(notify);
  }, currentRoute);
  const modal = useAppSelector((state) => state.modal);
  const Dialog = DIALOGS[modal.name];
  return (
    <>
      {name === ROUTE_NAMES.GameSearch && <Search key={key} route={{ params }} />}
      {name === ROUTE_NAMES.GameTable && <Table key={key} />}
      {Dialog && <Dialog info={modal.info as never} onClose={() => updateDialogAction('NONE')} />}
    </>
  );
}

/** Battle for four that begins only once all of them are connected. The others are for two. */
export const NEEDS_ALL_PLAYERS = 5004;
export const BATTLES = [5002, 5003, NEEDS_ALL_PLAYERS];
/** The battles of the lobby, with only those fields that a search needs. */
const TILES = BATTLES.map((battleID) => ({
  battleID,
  gameID: 300,
  battleType: BATTLE_TYPE.BATTLE,
  allUsersRequiredToStart: battleID === NEEDS_ALL_PLAYERS,
})) as BattleTile[];

let screens: ReactTestRenderer | undefined;
let phone: Owner = { name: 'phone', isOver: true, ahead: 0 };

/** Returns the last run of the app. */
export const currentPhone = () => phone;

export function startApp(): void {
  phone = { name: 'phone', isOver: false, ahead: phone.ahead };
  press(() => {
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, TILES);
    playerMemory.DontShowHowToPlay = true;
    lobbyHolder.lobbyConnection = new LobbyWebsocketManager(
      `${WS_URL}?${simulatedNetwork.cookie}`,
      lobbySettings,
    );
    screens = create(
      <Provider store={rootStore}>
        <Screens />
      </Provider>,
    );
  });
}

/**
 * Closes the app without notice: its timers and pending calls have no more effect, and its state is
 * reset.
 */
export function killApp(): void {
  phone.isOver = true;
  press(() => {
    for (const socket of simulatedNetwork.sockets) {
      socket.close();
    }
    simulatedNetwork.sockets.clear();
    screens?.unmount();
    screens = undefined;
    playerLifetime.end();
    sendAction(GLOBAL_ACTIONS.CLEAR_APP);
    route = LOBBY;
  });
}

const textOf = (element: ReactTestInstance): string =>
  element.children.map((child) => (typeof child === 'string' ? child : textOf(child))).join('');

/**
 * Returns the buttons that the player can press now, by label. If a dialog is open, returns only
 * those of the topmost one.
 */
export function buttons(): Map<string, () => void> {
  const all = (kind: string, inside = screens?.root) =>
    inside?.findAll(({ type }) => String(type) === kind) ?? [];
  const touchables = all('Touchable', all('Layer').at(-1));
  const enabled = touchables.filter(({ props }) => !props.disabled);
  return new Map(
    enabled.map((button) => [
      button.props.accessibilityLabel ?? textOf(button),
      button.props.onPress,
    ]),
  );
}

/** Runs `act` as the code of the app, for example the handler of a button. */
export function press(act: () => void): void {
  actAs(phone);
  act();
}

export const table = {
  hasResult: () => hasResult(rootStore.getState()),
  exit: CloseConnectionAndNavigateToLobby,
  forfeit: HandleForefeit,
};
