/** A file of the device, by its address, as it is uploaded. */
export interface FileToSend {
  uri: string;
  /** Media type. */
  type: string;
  name: string;
}
