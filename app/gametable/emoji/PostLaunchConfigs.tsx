import { useAppSelector } from '@app/store/rootStore';
import { useEffect } from 'react';
import { fetchAndInitializeEmojis } from './emojiStore';

/** The lobby comes first: nobody needs an emoji before the table. */
const AFTER_LOBBY = 1500;

/** Draws nothing: fetches the emojis once somebody is signed in and the settings are known. */
export default function PostLaunchConfigs() {
  const isDue = useAppSelector(
    ({ authStore, cashGame }) => authStore.isUserLoggedIn && cashGame.configQuorvanInitialized,
  );
  useEffect(() => {
    if (isDue) {
      const start = setTimeout(fetchAndInitializeEmojis, AFTER_LOBBY);
      return () => clearTimeout(start);
    }
  }, [isDue]);
  return null;
}
