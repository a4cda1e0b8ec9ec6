import { unzipSync, zipSync } from 'fflate';
import { files } from './files';

/** Creates a ZIP archive that contains one file. */
export async function createZip(path: string, archivePath: string): Promise<void> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  await files.write(archivePath, zipSync({ [name]: await files.readBytes(path) }));
}

const isOutsideFolder = (name: string) => /^[/\\]|\\|(^|\/)\.\.(\/|$)|:/.test(name);

/**
 * Unpacks a ZIP archive into a folder. Rejects before it writes anything if the archive is damaged or
 * names a file outside the folder.
 */
export async function unpackZip(archivePath: string, folder: string): Promise<void> {
  const entries = Object.entries(unzipSync(await files.readBytes(archivePath)));
  const outside = entries.find(([name]) => isOutsideFolder(name));
  if (outside) {
    throw new Error(`The archive contains a file outside its folder: ${outside[0]}`);
  }
  for (const [name, content] of entries) {
    if (name.endsWith('/')) {
      await files.makeFolder(`${folder}/${name.slice(0, -1)}`);
    } else {
      await files.write(`${folder}/${name}`, new Uint8Array(content));
    }
  }
}
