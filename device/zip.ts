import { zipSync } from 'fflate';
import { files } from './files';

/** Packs one file into a new archive. */
export async function createZip(path: string, archivePath: string): Promise<void> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  await files.write(archivePath, zipSync({ [name]: await files.readBytes(path) }));
}
