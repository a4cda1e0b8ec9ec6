export interface ChosenFile {
  /** Where the app can read it for as long as it runs. */
  uri: string;
  name?: string;
  /** Media type. */
  type?: string;
  /** In bytes. */
  size?: number;
}

interface Photo extends ChosenFile {
  width?: number;
  height?: number;
}

/** With neither of the two, the user went back without a photo. */
export interface PhotoAnswer {
  photo?: Photo;
  errorCode?: string;
}
