export interface Shared {
  title: string;
  message: string;
  /** Address of a picture that goes with it, where the system takes one. */
  url?: string;
}
