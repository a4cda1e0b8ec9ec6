/**
 * Uploads the battle logs: one text file per game, written by `battleLog.ts`.
 *
 * Each run compresses all finished logs and uploads them. A log that could not be sent stays on the
 * phone for the next run, after the next game. Only one run is active at a time, because two would
 * send the same files; a request during a run repeats it. The log of a game that is still running
 * is left out.
 */

import { mixpanelEvent } from '@app/config/analytics';
import { battleLogFolder, fileNameOf } from '@app/connection/battleLog';
import { LOBBY_APIS } from '@app/server/api';
import { postRequest } from '@app/server/request';
import { gameTableVariables, type TableConnection } from '@app/store/table/gameTableVariables';
import { files } from '@device/files/files';
import { createZip } from '@device/files/zip';
import { getTableSetting } from '../config';
import { MixpanelEvents } from '../events';

/** Leaves time to write the last lines of the game to the file. */
const UPLOAD_DELAY_MS = 1000;
/** Older files are deleted. Otherwise each run would send more data if the server accepts none. */
const MAX_LOGS = 20;

let run: Promise<void> | undefined;
let isRepeatNeeded = false;
/**
 * The connection of the game that ended last. While the table has a newer connection, the log of the
 * current battle is still being written, even if the player has returned to the same battle.
 */
let endedConnection: TableConnection | null = null;

export function uploadFilesToServer(): Promise<void> {
  if (!getTableSetting('uploadLogs')) {
    return Promise.resolve();
  }
  endedConnection = gameTableVariables.GameTableWebsocketManager;
  isRepeatNeeded = run !== undefined;
  run ??= uploadAll()
    // The files are kept for the next run.
    .catch(() => {})
    .finally(() => {
      run = undefined;
    });
  return run;
}

async function uploadAll(): Promise<void> {
  do {
    await new Promise((done) => setTimeout(done, UPLOAD_DELAY_MS));
    isRepeatNeeded = false;
    await zipBattleIdLogs();
  } while (isRepeatNeeded);
}

async function zipBattleIdLogs(): Promise<void> {
  const folder = battleLogFolder();
  if (!(await files.exists(folder))) {
    return;
  }
  const newestFirst = (await files.list(folder)).sort((a, b) => b.modifiedAt - a.modifiedAt);
  for (const [index, { name }] of newestFirst.entries()) {
    if (isBeingWritten(name)) {
      continue;
    }
    const path = `${folder}/${name}`;
    if (index >= MAX_LOGS) {
      await files.remove(path).catch(() => {});
    } else if (name.endsWith('.zip')) {
      await upload(path, name);
    } else {
      await compressBattleIdFile(path, name);
    }
  }
}

const hasConnectionChanged = () => gameTableVariables.GameTableWebsocketManager !== endedConnection;

function isBeingWritten(name: string): boolean {
  return hasConnectionChanged() && name === fileNameOf(gameTableVariables.BattleId);
}

async function compressBattleIdFile(path: string, name: string): Promise<void> {
  try {
    await createZip(path, `${path}.zip`);
  } catch {
    return;
  }
  if (isBeingWritten(name)) {
    await files.remove(`${path}.zip`).catch(() => {});
    return;
  }
  await files.remove(path).catch(() => {});
  await upload(`${path}.zip`, name);
}

async function upload(path: string, label: string): Promise<void> {
  let archive: string;
  try {
    archive = await files.readBase64(path);
  } catch (error) {
    const reason = JSON.stringify(String(error));
    mixpanelEvent(MixpanelEvents.GAME_LOGS_UPLOAD_FAILED, { error: reason, battleId: label });
    return;
  }
  forgetEndedBattle();
  const result = await uploadBase64Doc(archive);
  mixpanelEvent(MixpanelEvents.GAME_LOGS_UPLOAD_RESULT, {
    result: JSON.stringify(result),
    battleId: label,
  });
  if (!result.isError) {
    await files.remove(path).catch(() => {});
  }
}

/** Clears the battle id, unless the next game has already set its own. */
function forgetEndedBattle(): void {
  if (!hasConnectionChanged()) {
    gameTableVariables.BattleId = '';
  }
}

function uploadBase64Doc(archive: string) {
  const headers = {
    Accept: 'application/JSON, text/plain, */*',
    'Content-Type': 'application/octet-stream',
    // The backend expects this header, although the body is a zip archive as base64 text. The text
    // is sent as bytes, because phones would compress a text body that has this header.
    'Content-Encoding': 'gzip',
    description: '',
    type: 'text',
    enabled: 'true',
  };
  const body = new TextEncoder().encode(archive);
  return postRequest(LOBBY_APIS.CLIENT_LOGS_V2, body, { headers, ignoresSession: true });
}
