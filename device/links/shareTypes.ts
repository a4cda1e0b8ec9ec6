export interface ShareContent {
  title: string;
  message: string;
  /** Its address, in the web or as "data:" with the picture itself. */
  picture?: string;
  /** What its file is called, without the ending. */
  pictureName?: string;
}

/** Apps that take a text without the player's choosing them, by package name. */
export type SharingApp = 'com.whatsapp' | 'com.facebook.katana' | 'org.telegram.messenger';
