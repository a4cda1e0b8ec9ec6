import { backendOrigin } from '@device/network/backendOrigin';
import { overBuiltIn } from '@platform/config/settings';

export interface PopupData {
  highlights: string[];
  title: string;
  header: string;
  message: string;
  /** In place of the message once the release is on the phone. */
  restartMessage: string;
  imageUrl: string;
}

export const DEFAULT_POPUP_DATA: PopupData = {
  highlights: ['Improvements', 'Bug fixes'],
  title: 'New Experience',
  header: 'Update the App',
  message: 'New version available',
  restartMessage: 'Update installed! Please restart the app to see changes',
  imageUrl: `${backendOrigin}/appImages/raraUpdate.webp`,
};

/** What the publisher of a release says of it. */
interface ReleaseNotes {
  /** Nobody is asked. */
  silent: boolean;
  /** Nobody may put it off. */
  mandatory: boolean;
  popup: PopupData;
}

/** Notes that can't be read make an ordinary release. */
export function parseDescription(description = ''): ReleaseNotes {
  const plain = { silent: false, mandatory: false, popup: DEFAULT_POPUP_DATA };
  try {
    const notes: Partial<Record<keyof ReleaseNotes, unknown>> | null = JSON.parse(description);
    return {
      silent: Boolean(notes?.silent),
      mandatory: Boolean(notes?.mandatory),
      popup: overBuiltIn(notes?.popup, DEFAULT_POPUP_DATA),
    };
  } catch {
    return plain;
  }
}
