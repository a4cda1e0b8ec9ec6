import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { gameLifetime } from '@app/store/table/currentGame';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { files } from '@device/files/files';
import { playerLifetime } from '@platform/core/lifetime';

const GAP = '\r\n\r\n';
/** More lines than this in memory are written to the battle's file. */
const MAX_LOG_LINES = 100;

export function battleLogFolder(): string {
  return `${files.documents}/data/raraTarvine/battleLogs`;
}

function stamp(now: Date): string {
  const [h, m, s] = [now.getHours(), now.getMinutes(), now.getSeconds()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${h}:${m}:${s}:${String(now.getMilliseconds()).padStart(3, '0')}`;
}

/** One line of the log: the local time and the parts, each behind a dash. */
export function normalizeLogLines(parts: readonly unknown[], now = new Date()): string {
  try {
    const texts = parts.map((part) =>
      typeof part === 'object' ? JSON.stringify(part) : String(part),
    );
    return `${stamp(now)} ${texts.map((text) => ` - ${text}`).join('')}`;
  } catch {
    return `${stamp(now)}  - ERROR IN Stringifying Log`;
  }
}

/**
 * What happened at the table, for the support team: a file for each battle, sent after the game.
 * Lines wait in memory until a file has taken them, without a battle until the next one.
 */
class BattleLog {
  private logsData: string[] = [];
  private logsDataMatchmaking: string[] = [];
  private writing = Promise.resolve();

  write(...parts: unknown[]): void {
    this.logsData.push(normalizeLogLines(parts));
    // Not again for each line while the file is being written.
    if (this.logsData.length % (MAX_LOG_LINES + 1) === 0) {
      this.publishLogs();
    }
  }

  /** Lines of a search open the file of the battle that follows it. */
  writeLogsForMatchmaking(...parts: unknown[]): void {
    this.logsDataMatchmaking.push(normalizeLogLines(parts));
  }

  cleanMatchmakingLogs(): void {
    this.logsDataMatchmaking = [];
  }

  /** Brings the waiting lines into the battle's file, after whatever is being written. */
  publishLogs(): Promise<void> {
    const { BattleId } = gameTableVariables;
    if (BattleId) {
      this.writing = this.writing.then(() => this.flush(fileNameOf(BattleId))).catch(() => {});
    }
    return this.writing;
  }

  /** What has found no battle by now tells nothing of the next player's. */
  drop(): void {
    this.writing = this.publishLogs().then(() => {
      this.logsData = [];
      this.logsDataMatchmaking = [];
    });
  }

  private async flush(name: string): Promise<void> {
    const folder = battleLogFolder();
    const path = `${folder}/${name}`;
    const lines = [...this.logsData];
    if (await files.exists(path)) {
      await files.append(path, lines.map((line) => GAP + line).join(''));
    } else {
      await files.makeFolder(folder);
      const search = [...this.logsDataMatchmaking];
      await files.write(path, [...deviceLines(), ...search, ...lines].join(GAP));
      this.logsDataMatchmaking.splice(0, search.length);
    }
    this.logsData.splice(0, lines.length);
  }
}

/** A table's address for the log, without the key that opens the player's seat. */
export function urlForLog(battleURL: string): string {
  return battleURL.replace(/(__g_key_[^_&]*)[^&]*/, '$1');
}

/** The id comes from outside and must not lead to another folder. */
export function fileNameOf(battleId: string): string {
  return `${battleId.replace(/[^\w-]/g, '-')}.log`;
}

function deviceLines(): string[] {
  return Object.entries(gameLobbyVariables.DeviceInfo).map(([key, value]) => `${key}  :  ${value}`);
}

export const Logger = new BattleLog();

gameLifetime.onEnd(() => void Logger.publishLogs());
playerLifetime.onEnd(() => Logger.drop());
