import { FtuxHandler } from '@app/battles/join/FtuxHandler';
import { GLOBAL_ACTIONS } from '@app/store/actions';
import { asyncStorageStore } from '@app/store/asyncStorageStore';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { clearAsyncStorage } from '@platform/core/cache';
import { sendAction } from '@platform/core/store';
import { PaymentProvider } from '@platform/services/PaymentProvider';

/** Leaves nothing of the user for the next one on this phone. */
export function onLogoutCleaning(): void {
  gameLobbyVariables.lobbyConnection?.disposeWS();
  gameLobbyVariables.lobbyConnection = undefined;
  gameTableVariables.GameTableWebsocketManager?.disposeWS();
  gameTableVariables.GameTableWebsocketManager = null;
  PaymentProvider.terminate();
  void clearAsyncStorage().then(() => FtuxHandler.reset());
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
  gameTableVariables.reset();
  gameLobbyVariables.reset();
  asyncStorageStore.reset();
}
