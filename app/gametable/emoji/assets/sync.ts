import { files } from '@device/files/files';
import { crashReports } from '@device/services/crashReports';
import { cacheGetData, cacheStoreData } from '@platform/core/cache';
import { noop } from '@platform/core/store';
import { downloadAll } from './download';
import { listFolder, pathIn } from './folder';
import type { Asset, AssetView, LocalAsset } from './types';

const versionKey = (id: string) => `asset:version:${id}`;

/** The next sync fetches the files anew. */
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
  const known = await cacheGetData(versionKey(id));
  // The system may have cleared the folder while the version was still remembered.
  if (known === versionId && (await files.exists(folder))) {
    return listFolder(folder);
  }
  const local = await downloadAll(assets, folder);
  void cacheStoreData(versionKey(id), versionId);
  if (known && known !== versionId) {
    files.remove(folderOf(known)).catch((error) => {
      crashReports.captureMessage(
        `[checkDiffDownloadAssets] Error deleting assets${JSON.stringify(String(error))}`,
      );
    });
  }
  return local;
}

const timeOf = ({ mtime, ctime }: Pick<Asset, 'mtime' | 'ctime'>) => mtime ?? ctime;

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

  const wanted = [...missing, ...outdated];
  const fresh = wanted.length > 0 ? await downloadAll(wanted, folder) : [];
  for (const { uri } of own.filter((local) => !isServed(local))) {
    files.remove(uri).catch(noop);
  }
  const isFresh = ({ name }: LocalAsset) => fresh.some((local) => local.name === name);
  return [...fresh, ...own.filter((local) => isServed(local) && !isFresh(local))];
}

/**
 * Brings the files of a set onto this phone and answers them. Fails when one of them can't be had;
 * then what was there before stays.
 */
export async function updateAndGetAssets(view: AssetView): Promise<AssetView<LocalAsset>> {
  const { id, versionId, assets } = view;
  if (!assets) {
    return { id, versionId };
  }
  const local = versionId ? await syncVersion(id, versionId, assets) : await syncFiles(id, assets);
  return { id, versionId, assets: local };
}
