import { Share } from 'react-native';
import type { Shared } from './shareTypes';

/** Lets the player send something by any of his apps; fails when he doesn't. */
export async function share({ title, message, url }: Shared): Promise<void> {
  await Share.share({ title, message, url }, { dialogTitle: title });
}
