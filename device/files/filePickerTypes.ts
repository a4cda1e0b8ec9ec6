export interface ChosenFile {
  /** URI from which the app can read the file, valid until the app is closed. */
  uri: string;
  name?: string;
  /** Media type, such as image/jpeg. */
  type?: string;
  /** File size in bytes. */
  size?: number;
}

interface Photo extends ChosenFile {
  width?: number;
  height?: number;
}

/** Result of taking or choosing a photo. Both fields are missing if the user has cancelled. */
export interface PhotoAnswer {
  photo?: Photo;
  errorCode?: string;
}
