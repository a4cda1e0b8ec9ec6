import { unzipSync, zipSync } from 'fflate';
import { files } from './files';

/** Packs one file into a new archive. */
export async function createZip(path: string, archivePath: string): Promise<void> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  await files.write(archivePath, zipSync({ [name]: await files.readBytes(path) }));
}

const leadsOut = (name: string) => /^[/\\]|\\|(^|\/)\.\.(\/|$)|:/.test(name);

/** Fails, and writes nothing, when the archive is broken or names a file outside of the folder. */
export async function unpackZip(archivePath: string, folder: string): Promise<void> {
  const entries = Object.entries(unzipSync(await files.readBytes(archivePath)));
  const stray = entries.find(([name]) => leadsOut(name));
  if (stray) {
    throw new Error(`The archive holds a file outside of its folder: ${stray[0]}`);
  }
  for (const [name, content] of entries) {
    if (name.endsWith('/')) {
      await files.makeFolder(`${folder}/${name.slice(0, -1)}`);
    } else {
      await files.write(`${folder}/${name}`, new Uint8Array(content));
    }
  }
}
