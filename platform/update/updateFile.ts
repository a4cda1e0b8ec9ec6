/*
 * Loads the update settings from a JSON file and puts them into the Redux store. A request action
 * makes the saga call `reload`; `requestUpdateRules` then collects the data and `save` dispatches
 * the outcome.
 */
import { ActionTypes, type SplashResult } from '@platform/core/actions/splash';
import type { UpdateConfigs } from '@platform/core/configurationRecords';
import { get } from '@platform/core/http';
import { KivoraPlatform } from '@platform/core/registry';
import { keepCurrent } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { s3Url } from '@platform/core/utils/build';
import { runLatest } from '@platform/core/workers/sagaHelpers';
import { call } from 'redux-saga/effects';
import { CodePushProvider } from './CodePushProvider';

const TIMEOUT_MS = 5000;

function requestUpdateFile() {
  const file = KivoraPlatform.getUseTestAppUpdateConfig()
    ? 'appUpdatesConfigTest.json'
    : 'appUpdatesConfig.json';
  return get<Record<string, UpdateConfigs | undefined>>({
    url: `${s3Url()}app/${file}?ts=`,
    timer: TIMEOUT_MS,
    ignoresSession: true,
  });
}

async function requestUpdateRules() {
  const file = await requestUpdateFile();
  // Asks for the over-the-air release only after the file has arrived. A failed request gives
  // false and a missing release null, and both become undefined below.
  const installed = file.success && (await CodePushProvider.getCurrentUpdateMetaData());
  return { file, installedCodePushVersion: (installed || undefined)?.label };
}

/** The file that says which versions must or may be updated. */
const updateRules = keepCurrent({
  request: requestUpdateRules,
  // A successful answer with an empty body counts as a failure. The file holds settings by app
  // type, so `updateConfig` is undefined if this type has no entry.
  save({ file, installedCodePushVersion }) {
    const result: SplashResult =
      file.success && file.body
        ? {
            type: ActionTypes.GET_APPUPDATE_CONFIG_JSON_SUCCEEDED,
            response: {
              updateConfig: file.body[KivoraPlatform.getAppType()],
              installedCodePushVersion,
            },
          }
        : { type: ActionTypes.GET_APPUPDATE_CONFIG_JSON_FAILED };
    dispatchAction(result);
    // Tells `keepCurrent` whether usable data was saved.
    return result.type === ActionTypes.GET_APPUPDATE_CONFIG_JSON_SUCCEEDED;
  },
  changesAfter: [],
  isForEverybody: true,
});

/**
 * The result actions have other types than the request, so saving doesn't trigger another load.
 */
export function* watchUpdateFileRequests(): Generator {
  yield runLatest(ActionTypes.GET_APPUPDATE_CONFIG_JSON, function* () {
    yield call(updateRules.reload);
  });
}
