import { GAME_ID, MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ProAppAd } from '../proApp/ProAppAd';
import { FreeGames } from './FreeGames';

const COUNT_INTERVAL = 5000;

function askOnlineCount(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.ONLINE_COUNT_REQUEST);
}

export default function FreeGameLobby() {
  useFocusEffect(
    useCallback(() => {
      askOnlineCount();
      const timer = setInterval(askOnlineCount, COUNT_INTERVAL);
      return () => clearInterval(timer);
    }, []),
  );
  return (
    <>
      <ProAppAd place="aboveBattles" />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <FreeGames gameId={GAME_ID.RARA} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
