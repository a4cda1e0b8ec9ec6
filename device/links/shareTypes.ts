export interface ShareContent {
  title: string;
  message: string;
  /** URL, or data: URI with the picture itself. */
  picture?: string;
  /** File name without its extension. */
  pictureName?: string;
}

/** Package names of the apps to which `shareToApp` can share directly. */
export type SharingApp = 'com.whatsapp' | 'com.facebook.katana' | 'org.telegram.messenger';
