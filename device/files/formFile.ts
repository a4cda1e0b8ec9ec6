import type { FileToSend } from './formFileTypes';

/** The phone reads the file by itself while it sends the form. */
export async function addFile(form: FormData, part: string, file: FileToSend): Promise<void> {
  const { uri, type, name } = file;
  form.append(part, { uri, type, name } as unknown as Blob);
}
