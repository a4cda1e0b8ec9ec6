import { S3_URL } from '@app/config/environment';
import { JsUtils } from '@app/utils/JsUtils';
import { fetchFile } from '@device/files/fetchFile';
import { files } from '@device/files/files';
import { unpackZip } from '@device/files/zip';
import { listFolder, pathIn } from './folder';
import { type Asset, AssetType, type LocalAsset } from './types';

const TIMEOUT_MS = 60_000;
/** Pauses before the second, third and fourth attempt, so that a short connection loss can end. */
const PAUSES_MS = [1000, 3000, 9000];

/** Waits before an attempt. `retries` is the number of attempts that are left. */
const pauseBefore = (retries: number) => JsUtils.sleep(PAUSES_MS.at(-retries));

/** Downloads a file into the folder, which is created if necessary. */
async function downloadAsset(asset: Asset, folder: string, retries: number): Promise<LocalAsset> {
  const fullName = `${asset.name}.${asset.extension}`;
  const uri = pathIn(folder, fullName);
  let failure: unknown;
  try {
    await files.makeFolder(folder);
    // A URL without a host is relative to our own file server.
    const status = await fetchFile(new URL(asset.url, S3_URL).href, uri, TIMEOUT_MS);
    if (status === 200) {
      const now = Date.now();
      return { ...asset, fullName, uri, ctime: now, mtime: now };
    }
    failure = { status };
  } catch (error) {
    failure = String(error);
  }
  if (retries > 0) {
    await pauseBefore(retries);
    return downloadAsset(asset, folder, retries - 1);
  }
  throw new Error(`[downloadAssetFile]: downloading asset ${JSON.stringify(failure)}`);
}

/** Downloads an archive again if it can't be unpacked, because it may be incomplete. */
async function downloadAndUnpack(
  asset: Asset,
  folder: string,
  retries = PAUSES_MS.length,
): Promise<LocalAsset> {
  const local = await downloadAsset(asset, folder, retries);
  if (asset.type === AssetType.Archive) {
    try {
      await unpackZip(local.uri, folder);
    } catch (error) {
      if (retries > 0) {
        await pauseBefore(retries);
        return downloadAndUnpack(asset, folder, retries - 1);
      }
      throw error;
    }
  }
  return local;
}

/** Returns the downloaded files, followed by the files from their archives. */
export async function downloadAll(assets: readonly Asset[], folder: string): Promise<LocalAsset[]> {
  const local = await Promise.all(assets.map((asset) => downloadAndUnpack(asset, folder)));
  const archives = assets.filter(({ type }) => type === AssetType.Archive);
  const contents = await Promise.all(archives.map(({ name }) => listFolder(folder, name, true)));
  return [...local, ...contents.flat()];
}
