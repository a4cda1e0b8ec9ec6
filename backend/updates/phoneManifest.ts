import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { version } from '../../package.json';

interface PhoneFiles {
  bundle: string;
  assets: readonly { path: string; ext: string }[];
}

/** What belongs to a build for phones; none for browsers. */
function phoneFilesOf(folder: string): PhoneFiles | undefined {
  const list = join(folder, 'metadata.json');
  return existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')).fileMetadata.android : undefined;
}

export const isForPhones = (folder?: string) =>
  folder !== undefined && phoneFilesOf(folder) !== undefined;

/** A release in the words of the framework's module, which checks every file that it downloads. */
export function phoneManifest(
  { label, description, publishedAt }: { label: string; description: object; publishedAt: Date },
  folder: string,
  address: string,
) {
  const { bundle, assets } = phoneFilesOf(folder) ?? { bundle: '', assets: [] };
  const entry = (path: string, fileExtension: string) => ({
    key: basename(path),
    fileExtension,
    contentType: 'application/octet-stream',
    url: `${address}/${path}`,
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
    // It takes texts only.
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
