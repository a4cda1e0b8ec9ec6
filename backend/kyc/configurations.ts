/*
 * Keeps named configurations in memory, each with a version number, and serves them over three
 * routes. The `kycTexts` control replaces an entry in the shared map and raises its version, which
 * the version routes then report to clients that hold an older copy.
 */
import { Hono } from 'hono';
import { onControl } from '../control';
import { landingTexts } from './texts/landing';
import { singleFlowTexts } from './texts/singleFlows';
import { theme } from './texts/theme';

const eventHandlerConfig = {
  minLogCount: 10,
  infoEventMsgLimit: 40,
  errorEventMsgLimit: 40,
  logKey: 'OSTRA_SDK_LOG_BASE',
  maxIdleTime: 10_000,
  excludeLogTypes: [],
};

const records = new Map<string, { version: number; configDetails: object }>(
  Object.entries({
    'base-config': { eventHandlerConfig },
    VDTheme: theme,
    ...landingTexts,
    ...singleFlowTexts,
  }).map(([name, configDetails]) => [name, { version: 1, configDetails }]),
);

onControl(
  'kycTexts',
  '{name, value}: publishes a new version of a configuration of the KYC SDK, such as "rara_kyc".',
  ({ name, value }) => {
    const record = records.get(String(name));
    if (!record) {
      throw new Error(`No such configuration: ${name}`);
    }
    // Only existing names get here. After a change from version 1 to 2, a client that assumes
    // version 1 is told to update.
    records.set(String(name), { version: record.version + 1, configDetails: Object(value) });
  },
);

/**
 * Serves the texts, theme and settings of the KYC SDK. The SDK stores a copy of each configuration, and
 * downloads it again when the active version has changed.
 */
export const configurationServer = new Hono();

configurationServer.get('/config', (context) => {
  const record = records.get(context.req.query('configName') ?? '');
  // An unknown name gives an empty list, not an error.
  const sdkConfigList = record ? [record] : [];
  return context.json({ data: { sdkConfigList } });
});
configurationServer.get('/getActiveVersion', (context) => {
  const activeVersion = records.get(context.req.query('configName') ?? '')?.version;
  return context.json({ data: { activeVersion } });
});
configurationServer.get('/latestConfig', (context) => {
  const record = records.get(context.req.query('configName') ?? '');
  // A missing or non-numeric version becomes NaN, which equals nothing, so the client is told to
  // update. An unknown name has the same effect, but with `success` false.
  const isCurrent = record?.version === Number(context.req.query('assumedActiveVersion'));
  const sdkConfigList = record ? [record] : [];
  return context.json({
    status: { success: record !== undefined },
    data: { updateConfig: !isCurrent, configData: { sdkConfigList } },
  });
});
