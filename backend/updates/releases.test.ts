import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Hono } from 'hono';
import { publishRelease, releasePage, releaseRoutes } from './releases';

test('new code is that of the build that is served, though it was published before', () => {
  const label = publishRelease({});
  const web = mkdtempSync(join(tmpdir(), 'free-'));
  writeFileSync(join(web, 'index.html'), '<html lang="en">The free build');
  releaseRoutes(new Hono(), web);
  expect(releasePage(label)).toContain('The free build');
});
