import { ActionTypes, type SplashResult } from '@platform/core/actions/splash';
import type { UpdateConfigs } from '@platform/core/configurationRecords';
import { get } from '@platform/core/http';
import { KivoraPlatform } from '@platform/core/registry';
import { s3Url } from '@platform/core/utils/build';
import { callAsync, runLatest } from '@platform/core/workers/sagaHelpers';
import { put } from 'redux-saga/effects';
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

function putResult(result: SplashResult) {
  return put(result);
}

function* loadUpdateFile(): Generator {
  const result = yield* callAsync(requestUpdateFile);
  if (!result.success || !result.body) {
    yield putResult({ type: ActionTypes.GET_APPUPDATE_CONFIG_JSON_FAILED });
    return;
  }
  const installed = yield* callAsync(() => CodePushProvider.getCurrentUpdateMetaData());
  yield putResult({
    type: ActionTypes.GET_APPUPDATE_CONFIG_JSON_SUCCEEDED,
    response: {
      updateConfig: result.body[KivoraPlatform.getAppType()],
      installedCodePushVersion: installed?.label,
    },
  });
}

/** Loads the file that says which versions must or may be updated. */
export function* watchUpdateFileRequests(): Generator {
  yield runLatest(ActionTypes.GET_APPUPDATE_CONFIG_JSON, loadUpdateFile);
}
