import { backendOrigin } from '@device/network/backendOrigin';
import { mergeWithDefaults } from '@platform/config/settings';

export interface PopupData {
  highlights: string[];
  title: string;
  header: string;
  message: string;
  /** Replaces `message` when the release has been downloaded. */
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

/** Contents of a release's description, which its publisher writes as JSON. */
interface ReleaseNotes {
  /** Downloads the release without showing a popup, even if it is also `mandatory`. */
  silent: boolean;
  /** The player can't close the popup. */
  mandatory: boolean;
  popup: PopupData;
}

/** Parses the description. Without a valid one, the release is neither silent nor mandatory. */
export function parseDescription(description = ''): ReleaseNotes {
  try {
    const notes: Partial<Record<keyof ReleaseNotes, unknown>> | null = JSON.parse(description);
    return {
      silent: Boolean(notes?.silent),
      mandatory: Boolean(notes?.mandatory),
      popup: mergeWithDefaults(notes?.popup, DEFAULT_POPUP_DATA),
    };
  } catch {
    return { silent: false, mandatory: false, popup: DEFAULT_POPUP_DATA };
  }
}
