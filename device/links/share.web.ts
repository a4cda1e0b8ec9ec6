import { openAlert } from '../dialogs/overlays';
import { collect } from '../services/collector';
import { copyToClipboard } from './clipboard';
import type { ShareContent, SharingApp } from './shareTypes';

/** Lets the player choose where it goes, if the browser can ask him. */
export async function openShareSheet(content: ShareContent): Promise<void> {
  collect('share', 'sheet', withoutPicture(content));
  if (!('share' in navigator)) {
    show(content);
    return;
  }
  const { title, message } = content;
  const files = await filesOf(content).catch(() => []);
  const takesFiles = files.length > 0 && navigator.canShare({ files });
  // Closing the sheet counts as a failure there.
  await navigator.share({ title, text: message, ...(takesFiles && { files }) }).catch(() => {});
}

/** No other app is there to take it. */
export async function shareToApp(app: SharingApp, content: ShareContent): Promise<void> {
  collect('share', 'app', app, withoutPicture(content));
  show(content);
}

/** The beginning of its address tells that there is one; all of it would be too much to send. */
const withoutPicture = (content: ShareContent): ShareContent => ({
  ...content,
  picture: content.picture?.slice(0, 100),
});

async function filesOf({ picture, pictureName = 'picture' }: ShareContent): Promise<File[]> {
  if (!picture) {
    return [];
  }
  const content = await (await fetch(picture)).blob();
  const ending = content.type.split('/')[1];
  return [new File([content], `${pictureName}.${ending}`, { type: content.type })];
}

/** The player sees what would go out, and may copy it. */
function show({ title, message, picture }: ShareContent): void {
  openAlert({
    title,
    message,
    picture,
    buttons: [{ text: 'Close' }, { text: 'Copy', onPress: () => void copyToClipboard(message) }],
    onDismiss: () => {},
  });
}
