import { mixpanelEvent } from '@app/config/analytics';
import { battleLogFolder, fileNameOf } from '@app/connection/battleLog';
import { LOBBY_APIS } from '@app/server/api';
import { postRequest } from '@app/server/request';
import { gameTableVariables, type TableConnection } from '@app/store/table/gameTableVariables';
import { files } from '@device/files/files';
import { createZip } from '@device/files/zip';
import { getTableSetting } from '../config';
import { MixpanelEvents } from '../events';

/** The last lines of the game are on their way into the file. */
const DELAY = 1000;
/** Where the server takes none, each game would cost more of the player's data than the one before. */
const MAX_LOGS = 20;

let run: Promise<void> | undefined;
let isAskedAgain = false;
/**
 * The connection of the game that ended last. Another one belongs to a game that still writes its
 * log, perhaps the same one, to which the player has come back.
 */
let endedConnection: TableConnection | null = null;

/**
 * Sends the logs of all finished games. What fails stays on the phone and goes with the next run;
 * a call during a run makes it look once more, since two at once would send the same files.
 */
export function uploadFilesToServer(): Promise<void> {
  if (!getTableSetting('uploadLogs')) {
    return Promise.resolve();
  }
  endedConnection = gameTableVariables.GameTableWebsocketManager;
  isAskedAgain = run !== undefined;
  run ??= uploadAll()
    // The files are still there for the next game's run.
    .catch(() => {})
    .finally(() => {
      run = undefined;
    });
  return run;
}

async function uploadAll(): Promise<void> {
  do {
    await new Promise((done) => setTimeout(done, DELAY));
    isAskedAgain = false;
    await zipBattleIdLogs();
  } while (isAskedAgain);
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

const isGameOn = () => gameTableVariables.GameTableWebsocketManager !== endedConnection;

function isBeingWritten(name: string): boolean {
  return isGameOn() && name === fileNameOf(gameTableVariables.BattleId);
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

/** The next game may have begun: its name stays. */
function forgetEndedBattle(): void {
  if (!isGameOn()) {
    gameTableVariables.BattleId = '';
  }
}

function uploadBase64Doc(archive: string) {
  const headers = {
    Accept: 'application/JSON, text/plain, */*',
    'Content-Type': 'application/octet-stream',
    // Only a label that the backend expects: the body is the text of a zip archive. It goes as bytes,
    // since phones would pack a text that is called so.
    'Content-Encoding': 'gzip',
    description: '',
    type: 'text',
    enabled: 'true',
  };
  const body = new TextEncoder().encode(archive);
  return postRequest(LOBBY_APIS.CLIENT_LOGS_V2, body, { headers, ofPhone: true });
}
