/*
 * Gathers the servers that the KYC SDK talks to (tokens, logs, configurations and the gateway) in
 * one Hono app, which `kycRoutes` mounts under two prefixes next to the assets and DigiLocker
 * pages. Both prefixes therefore share the same handlers and the same log. Loading the module
 * already registers the `kycLogs` command and the gateway's routes.
 */
import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import { onControl } from '../control';
import { RecentLog } from '../recentLog';
import { configurationServer } from './configurations';
import { digilockerPages } from './digilocker';
import { gateway, refusal, reply } from './gateway';
import { issueToken, refreshToken, TOKEN_PROBLEM } from './tokens';
// Imported only because they add routes to the gateway.
import './payoutAccounts';
import './documents';
import './documentNumbers';
import './workflows';

const logs = new RecentLog<object>();

onControl(
  'kycLogs',
  'Lists the logs and error reports that the KYC SDK has sent.',
  () => logs.values,
);

const services = new Hono();

services.post('/base/api/v1/accessToken/generate', (context) => {
  const accessToken = issueToken(context.req.header('X-Client-Token') ?? '');
  return accessToken
    ? context.json(reply({ accessToken }))
    : refusal(context, TOKEN_PROBLEM.SESSION_INVALID, {}, 401);
});
// `refreshToken` returns either the new token or a numeric problem code, which goes into the
// refusal.
services.post('/base/api/v1/accessToken/refresh', (context) => {
  const accessToken = refreshToken(context.req.header('X-Access-Token') ?? '');
  return typeof accessToken === 'string'
    ? context.json(reply({ accessToken }))
    : refusal(context, accessToken, {}, 401);
});
services.post('/base/app/v1/trace', async (context) => {
  logs.add(await context.req.json());
  return context.json({});
});
services.post('/collector/app/v1/logs', async (context) => {
  const { data } = await context.req.json();
  // A batch whose `data` isn't an array is ignored, but still gets a normal reply.
  for (const record of Array.isArray(data) ? data : []) {
    logs.add(record, String(record?.recordId));
  }
  return context.json({});
});
services.route('/configuration', configurationServer);
// Hono copies the routes at this moment, so the imports that add to the gateway must have run
// before.
services.route('/gateway', gateway);

/** Adds the servers of the KYC SDK. Its test environment, `/kyc/stage`, has the same ones. */
export function kycRoutes(app: Hono): void {
  // The pattern admits only letters and one extension, so the name can't contain a slash or lead
  // to another folder.
  app.get('/kyc/img/:file{[A-Za-z]+\\.webp}', (context) =>
    sendAsset(`pictures/${context.req.param('file')}`, 'image/webp'),
  );
  app.get('/kyc/animations/:file{[A-Za-z]+\\.json}', (context) =>
    sendAsset(`animations/${context.req.param('file')}`, 'application/json'),
  );
  digilockerPages(app);
  app.route('/kyc/stage', services);
  app.route('/kyc', services);
}

/** Sends a picture or animation to which the SDK's configurations refer by URL. */
async function sendAsset(path: string, type: string): Promise<Response> {
  try {
    // The path is relative to the working directory of the process.
    const file = await readFile(`kyc/assets/${path}`);
    return new Response(new Uint8Array(file), { headers: { 'Content-Type': type } });
  } catch {
    // Any read error, not just a missing file, ends as a 404.
    return new Response(null, { status: 404 });
  }
}
