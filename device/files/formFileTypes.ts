/** File on the device that is to be uploaded. */
export interface FileToSend {
  uri: string;
  /** Media type, such as image/jpeg. */
  type: string;
  name: string;
}
