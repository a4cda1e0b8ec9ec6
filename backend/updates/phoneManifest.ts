import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { version } from '../../package.json';

interface PhoneFiles {
  bundle: string;
  assets: readonly { path: string; ext: string }[];
}

/** Lists the files of a build for phones. Returns undefined for a build for browsers. */
function phoneFilesOf(folder: string): PhoneFiles | undefined {
  const list = join(folder, 'metadata.json');
  return existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')).fileMetadata.android : undefined;
}

export const isForPhones = (folder?: string) =>
  folder !== undefined && phoneFilesOf(folder) !== undefined;

/** Describes a release in the format of expo-updates, which compares each downloaded file with its hash. */
export function phoneManifest(
  { label, description, publishedAt }: { label: string; description: object; publishedAt: Date },
  folder: string,
  baseUrl: string,
) {
  const { bundle, assets } = phoneFilesOf(folder) ?? { bundle: '', assets: [] };
  const entry = (path: string, fileExtension: string) => ({
    key: basename(path),
    fileExtension,
    contentType: 'application/octet-stream',
    url: `${baseUrl}/${path}`,
    hash: createHash('sha256')
      .update(readFileSync(join(folder, path)))
      .digest('base64url'),
  });
  const id = createHash('md5').update(`${label} ${bundle}`).digest('hex');
  return {
    id: id.replace(/(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-'),
    createdAt: publishedAt.toISOString(),
    launchAsset: entry(bundle, '.bundle'),
    assets: assets.map(({ path, ext }) => entry(path, `.${ext}`)),
    // Only strings are allowed here.
    metadata: {
      label,
      appVersion: version,
      description: JSON.stringify(description),
      size: String(readFileSync(join(folder, bundle)).length),
      mandatory: 'false',
    },
    extra: {},
  };
}
