import { copyToClipboard } from './clipboard';
import type { Shared } from './shareTypes';
import { showToast } from './toast';

/** A browser without a share sheet leaves the text for the player to paste. */
export async function share({ title, message }: Shared): Promise<void> {
  if (navigator.share) {
    await navigator.share({ title, text: message });
    return;
  }
  await copyToClipboard(message);
  showToast('Copied. Paste it wherever you like.');
}
