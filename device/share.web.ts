import { copyToClipboard } from './clipboard';
import { collect } from './collector';
import { openAlert } from './overlays';
import type { ShareContent } from './shareTypes';

export async function openShareSheet(content: ShareContent): Promise<void> {
  collect('share', 'sheet', content);
  await show(content);
}

export async function shareToApp(packageId: string, content: ShareContent): Promise<void> {
  collect('share', 'app', packageId, content);
  await show(content);
}

/** Where the browser has no way to share, the player sees what would go out, and may copy it. */
async function show({ title, message }: ShareContent): Promise<void> {
  if ('share' in navigator) {
    // Closing the sheet counts as a failure there.
    await navigator.share({ title, text: message }).catch(() => {});
    return;
  }
  openAlert({
    title,
    message,
    buttons: [{ text: 'Close' }, { text: 'Copy', onPress: () => void copyToClipboard(message) }],
    onDismiss: () => {},
  });
}
