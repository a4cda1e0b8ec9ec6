export interface ShareContent {
  title: string;
  message: string;
  /** Address of a picture that goes along, where the system or the app takes one. */
  picture?: string;
}
