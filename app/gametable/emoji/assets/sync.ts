import { files } from '@device/files/files';
import { crashReports } from '@device/services/crashReports';
import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { noop } from '@platform/core/store';
import { downloadAll } from './download';
import { listFolder, pathIn } from './folder';
import { type Asset, AssetType, type AssetView, type LocalAsset } from './types';

const versionKey = (id: string) => `asset:version:${id}`;

/** Makes the next sync download all files again, even if the version is still the same. */
export async function forgetVersion({ id }: AssetView): Promise<void> {
  await cacheStoreData(versionKey(id), '');
}

async function syncVersion(
  id: string,
  versionId: string,
  assets: readonly Asset[],
): Promise<LocalAsset[]> {
  const folderOf = (version: string) => pathIn(files.documents, `${id}_${version}`);
  const folder = folderOf(versionId);
  const savedVersion = await cacheGetData(versionKey(id));
  // The system may have deleted the folder, but not the saved version.
  if (savedVersion === versionId && (await files.exists(folder))) {
    return listFolder(folder);
  }
  const local = await downloadAll(assets, folder);
  void cacheStoreData(versionKey(id), versionId);
  if (savedVersion && savedVersion !== versionId) {
    files.remove(folderOf(savedVersion)).catch((error) => {
      crashReports.captureMessage(
        `[checkDiffDownloadAssets] Error deleting assets${JSON.stringify(String(error))}`,
      );
    });
  }
  return local;
}

const timeOf = ({ mtime, ctime }: Pick<Asset, 'mtime' | 'ctime'>) => mtime ?? ctime;

/**
 * Returns a version for a set that has none. It changes with the names and times of the files, which
 * also decide whether a single file is downloaded again.
 */
const versionOf = (assets: readonly Asset[]) =>
  [...assets.map(({ name }) => name), Math.max(...assets.map((a) => timeOf(a) ?? 0))].join('-');

function isOutdated(asset: Asset, local?: LocalAsset): boolean {
  const [served, stored] = [timeOf(asset), local && timeOf(local)];
  return Boolean(served && stored && served > stored);
}

async function syncFiles(id: string, assets: readonly Asset[]): Promise<LocalAsset[]> {
  const folder = pathIn(files.documents, id);
  const found = (await files.exists(folder)) ? await listFolder(folder, id) : [];
  const own = found.filter(({ isUnzippedAsset }) => !isUnzippedAsset);
  const localOf = ({ name }: Asset) => own.find((local) => local.name === name);
  const missing = assets.filter((asset) => !found.some(({ name }) => name === asset.name));
  const outdated = assets.filter((asset) => isOutdated(asset, localOf(asset)));
  const isServed = ({ name }: LocalAsset) => assets.some((asset) => asset.name === name);

  const toDownload = [...missing, ...outdated];
  const fresh = toDownload.length > 0 ? await downloadAll(toDownload, folder) : [];
  for (const { uri } of own.filter((local) => !isServed(local))) {
    files.remove(uri).catch(noop);
  }
  const isFresh = ({ name }: LocalAsset) => fresh.some((local) => local.name === name);
  return [...fresh, ...own.filter((local) => isServed(local) && !isFresh(local))];
}

/**
 * Downloads the missing and outdated files of a set, and returns the set with its local files.
 * Rejects if a download fails.
 *
 * - A set with a version has a folder of its own for each version. A new version is downloaded as a
 *   whole, and the old folder is deleted only afterwards.
 * - A set without a version has one folder, in which the files are compared one by one. That isn't
 *   possible with archives, because the phone keeps only the files from them. So a set with an
 *   archive always gets a version.
 */
export async function updateAndGetAssets(view: AssetView): Promise<AssetView<LocalAsset>> {
  const { id, versionId, assets } = view;
  if (!assets) {
    return { id, versionId };
  }
  const hasArchive = assets.some(({ type }) => type === AssetType.Archive);
  const version = versionId || (hasArchive && versionOf(assets));
  const local = version ? await syncVersion(id, version, assets) : await syncFiles(id, assets);
  return { id, versionId, assets: local };
}
