import { openAlert } from '../dialogs/overlays';
import { collect } from '../services/collector';
import { copyToClipboard } from './clipboard';
import type { ShareContent, SharingApp } from './shareTypes';

/** Opens the browser's share dialog, or shows the content in an alert if the browser has none. */
export async function openShareSheet(content: ShareContent): Promise<void> {
  collect('share', 'sheet', withShortPicture(content));
  if (!('share' in navigator)) {
    showInAlert(content);
    return;
  }
  const { title, message } = content;
  const files = await filesOf(content).catch(() => []);
  const takesFiles = files.length > 0 && navigator.canShare({ files });
  // `navigator.share` rejects if the player closes the dialog.
  await navigator.share({ title, text: message, ...(takesFiles && { files }) }).catch(() => {});
}

/** Shows the content in an alert, because a browser can't open the other app. */
export async function shareToApp(app: SharingApp, content: ShareContent): Promise<void> {
  collect('share', 'app', app, withShortPicture(content));
  showInAlert(content);
}

/** Shortens the picture's data: URI for the collector. The beginning still shows that there is one. */
const withShortPicture = (content: ShareContent): ShareContent => ({
  ...content,
  picture: content.picture?.slice(0, 100),
});

async function filesOf({ picture, pictureName = 'picture' }: ShareContent): Promise<File[]> {
  if (!picture) {
    return [];
  }
  const content = await (await fetch(picture)).blob();
  const extension = content.type.split('/')[1];
  return [new File([content], `${pictureName}.${extension}`, { type: content.type })];
}

function showInAlert({ title, message, picture }: ShareContent): void {
  openAlert({
    title,
    message,
    picture,
    buttons: [{ text: 'Close' }, { text: 'Copy', onPress: () => void copyToClipboard(message) }],
    onDismiss: () => {},
  });
}
