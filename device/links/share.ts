import { Paths } from 'expo-file-system';
import sharing, { Social } from 'react-native-share';
import { fetchFile } from '../files/fetchFile';
import type { ShareContent, SharingApp } from './shareTypes';

/** Milliseconds; without the picture the text is still worth sending. */
const DOWNLOAD_TIMEOUT_MS = 5000;

/** What the module calls them. */
const APPS = {
  'com.whatsapp': Social.Whatsapp,
  'com.facebook.katana': Social.Facebook,
  'org.telegram.messenger': Social.Telegram,
} as const satisfies Record<SharingApp, Social>;

/** Lets the player choose where it goes. What becomes of it stays unknown. */
export async function openShareSheet(content: ShareContent): Promise<void> {
  await sharing.open({ ...(await optionsOf(content)), failOnCancel: false });
}

/** Hands it to one app; fails when that isn't there. */
export async function shareToApp(app: SharingApp, content: ShareContent): Promise<void> {
  await sharing.shareSingle({ ...(await optionsOf(content)), social: APPS[app] });
}

async function optionsOf({ title, message, picture, pictureName = 'picture' }: ShareContent) {
  const url = picture && (await fileOf(picture).catch(() => undefined));
  // Other apps may read files of the inner storage only.
  return { title, message, ...(url && { url, filename: pictureName, useInternalStorage: true }) };
}

/** A picture of the web would go out as one more link. */
async function fileOf(picture: string): Promise<string | undefined> {
  if (picture.startsWith('data:')) {
    return picture;
  }
  const [, ending = 'jpg'] = /\.(\w+)(?:\?|$)/.exec(picture) ?? [];
  const path = `${Paths.cache.uri}shared.${ending}`;
  return (await fetchFile(picture, path, DOWNLOAD_TIMEOUT_MS)) === 200 ? path : undefined;
}
