import { Paths } from 'expo-file-system';
import sharing, { Social } from 'react-native-share';
import { fetchFile } from '../files/fetchFile';
import type { ShareContent, SharingApp } from './shareTypes';

/** After this time the text is shared without the picture. */
const DOWNLOAD_TIMEOUT_MS = 5000;

/** Names that the sharing module uses for these apps. */
const APPS = {
  'com.whatsapp': Social.Whatsapp,
  'com.facebook.katana': Social.Facebook,
  'org.telegram.messenger': Social.Telegram,
} as const satisfies Record<SharingApp, Social>;

/** Opens the system's share sheet. The app doesn't learn whether the player shares anything. */
export async function openShareSheet(content: ShareContent): Promise<void> {
  await sharing.open({ ...(await optionsOf(content)), failOnCancel: false });
}

/**
 * Shares directly to one app. Check first that it is installed: otherwise Android opens the app store
 * or a website instead.
 */
export async function shareToApp(app: SharingApp, content: ShareContent): Promise<void> {
  await sharing.shareSingle({ ...(await optionsOf(content)), social: APPS[app] });
}

async function optionsOf({ title, message, picture, pictureName = 'picture' }: ShareContent) {
  const url = picture && (await fileOf(picture).catch(() => undefined));
  // By default the module would save the picture where other apps can't read it.
  return { title, message, ...(url && { url, filename: pictureName, useInternalStorage: true }) };
}

/** Downloads a picture from the web, because its URL would be shared as a link. Keeps data: URIs. */
async function fileOf(picture: string): Promise<string | undefined> {
  if (picture.startsWith('data:')) {
    return picture;
  }
  const [, extension = 'jpg'] = /\.(\w+)(?:\?|$)/.exec(picture) ?? [];
  const path = `${Paths.cache.uri}shared.${extension}`;
  return (await fetchFile(picture, path, DOWNLOAD_TIMEOUT_MS)) === 200 ? path : undefined;
}
