import type { FileToSend } from './formFileTypes';

/** Adds only the URI of the file to the form. React Native reads the file when it sends the form. */
export async function addFile(form: FormData, part: string, file: FileToSend): Promise<void> {
  const { uri, type, name } = file;
  form.append(part, { uri, type, name } as unknown as Blob);
}
