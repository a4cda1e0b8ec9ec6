import { Share } from 'react-native';
import type { ShareContent } from './shareTypes';

/** Lets the player choose where a text goes. What becomes of it stays unknown. */
export async function openShareSheet({ title, message, picture }: ShareContent): Promise<void> {
  await Share.share({ title, message, url: picture }, { dialogTitle: title });
}

/**
 * Hands a text to one app. To name the app, and to add the picture, takes native code of ours,
 * which is not written yet, so the player chooses.
 */
export function shareToApp(_packageId: string, content: ShareContent): Promise<void> {
  return openShareSheet(content);
}
