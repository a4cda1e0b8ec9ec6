/*
 * Reads the content behind the URI and adds it to the form under the given media type and name.
 */
import type { FileToSend } from './formFileTypes';

export async function addFile(form: FormData, part: string, file: FileToSend): Promise<void> {
  const content = await (await fetch(file.uri)).blob();
  form.append(part, new Blob([content], { type: file.type }), file.name);
}
