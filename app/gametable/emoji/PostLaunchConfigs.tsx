import { useAppSelector } from '@app/store/rootStore';
import { useEffect } from 'react';
import { fetchAndInitializeEmojis } from './emojiStore';

/** Lets the lobby load first. Emojis are only needed at the table. */
const DOWNLOAD_DELAY_MS = 1500;

/**
 * Renders nothing. Downloads the emojis once the player is signed in and the settings are loaded.
 */
export default function PostLaunchConfigs() {
  const isDue = useAppSelector(
    ({ authStore, cashGame }) => authStore.isUserLoggedIn && cashGame.configQuorvanInitialized,
  );
  useEffect(() => {
    if (isDue) {
      const start = setTimeout(fetchAndInitializeEmojis, DOWNLOAD_DELAY_MS);
      return () => clearTimeout(start);
    }
  }, [isDue]);
  return null;
}
