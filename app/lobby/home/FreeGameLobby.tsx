/*
 * Lays out the lobby screen and runs its background work. While the screen has focus, it asks for
 * the online count at once and then every five seconds; as long as it is mounted, it answers the
 * matchmaking event with a toast.
 */
import { GAME_ID, MessageType } from '@app/protocol/lobby/vocabulary';
import { showSearchRunningToast } from '@app/server/matchStatus';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LobbyAd } from '../paidApp/LobbyAd';
import { FreeGames } from './FreeGames';
import { OfferStrip } from './OfferStrip';

const COUNT_INTERVAL_MS = 5000;

function requestOnlineCount(): void {
  // Without a connection the request is dropped. The holder is read afresh on each tick, so a
  // later connection is picked up.
  lobbyHolder.lobbyConnection?.sendMessage(MessageType.ONLINE_COUNT_REQUEST);
}

const showsOffers = () =>
  getConfig<{ showOfferBanners: boolean }>(remoteConfigConstants.APP_UPGRADE_CONFIG)
    .showOfferBanners;

/** Lobby of both builds, free and paid: advertisements, offers and the list of battles. */
export default function FreeGameLobby() {
  useFocusEffect(
    useCallback(() => {
      requestOnlineCount();
      const timer = setInterval(requestOnlineCount, COUNT_INTERVAL_MS);
      // Also runs when the screen loses focus, which stops the requests behind other screens.
      return () => clearInterval(timer);
    }, []),
  );
  // `PlayButton` emits this event when a search for another battle is running.
  useEffect(() => uiEventEmitter.on(EM_UI_EVENTS.MATCHMAKING_TOAST, showSearchRunningToast), []);
  return (
    <>
      <LobbyAd />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {showsOffers() && <OfferStrip />}
        <FreeGames gameId={GAME_ID.RARA} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
