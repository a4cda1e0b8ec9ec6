/*
 * Exercises publishing and serving of releases, with temporary folders standing in for builds and
 * requests passed straight to a Hono app. Published releases and the served folder are module
 * state that outlives a test, so the second test starts with the release of the first still
 * listed.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Hono } from 'hono';
import { version } from '../../package.json';
import { publishRelease, releasePage, releaseRoutes } from './releases';

// The release stores no folder of its own; the served one is looked up when the page is read, so
// publishing may come first.
test('a release without a folder contains the served build, even if it was published before the start', () => {
  const label = publishRelease({});
  const web = mkdtempSync(join(tmpdir(), 'free-'));
  writeFileSync(join(web, 'index.html'), '<html lang="en">The free build');
  releaseRoutes(new Hono(), web);
  expect(releasePage(label)).toContain('The free build');
});

test('phones are offered only builds for phones of their version, with files that match the manifest', async () => {
  const app = new Hono();
  releaseRoutes(app);
  const requestManifest = (runtime = version) =>
    app.request('http://localhost:8080/releases/manifest', {
      headers: { 'Expo-Platform': 'android', 'Expo-Runtime-Version': runtime },
    });
  // Without `metadata.json` in its folder a release has no runtime version, so it never equals the
  // one a phone sends.
  publishRelease({});
  expect((await requestManifest()).status).toBe(204);

  const folder = mkdtempSync(join(tmpdir(), 'android-'));
  mkdirSync(join(folder, 'assets'));
  writeFileSync(join(folder, 'index-1.hbc'), 'code');
  writeFileSync(join(folder, 'assets/4403c6'), 'picture');
  const assets = [{ path: 'assets/4403c6', ext: 'png' }];
  const fileMetadata = { android: { bundle: 'index-1.hbc', assets } };
  writeFileSync(join(folder, 'metadata.json'), JSON.stringify({ fileMetadata }));
  const label = publishRelease({ folder, description: { silent: true } });

  const offer = await requestManifest();
  expect(offer.headers.get('Expo-Protocol-Version')).toBe('1');
  const manifest = await offer.json();
  // The 32 hex digits of an MD5 digest are split 8-4-4-4-12, and `size` is the length of 'code' as
  // a string.
  expect(manifest).toMatchObject({
    id: expect.stringMatching(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/),
    runtimeVersion: version,
    metadata: { label, description: '{"silent":true}', size: '4' },
    assets: [{ key: '4403c6', fileExtension: '.png' }],
  });
  // Hashes are taken from the files on disk, so the route must send these bytes unchanged; it
  // rewrites only `.js` files.
  for (const { url, hash } of [manifest.launchAsset, ...manifest.assets]) {
    const content = Buffer.from(await (await app.request(url)).arrayBuffer());
    expect(createHash('sha256').update(content).digest('base64url')).toBe(hash);
  }
  for (const other of ['6.9.250101', `${version}-free`]) {
    expect((await requestManifest(other)).status).toBe(204);
  }
  // The same build now matches the other runtime, because `free` adds the suffix.
  publishRelease({ folder, free: true });
  expect((await requestManifest(`${version}-free`)).status).toBe(200);
});
