import { phone } from '@app/store/phone';
import { gameLifetime } from '@app/store/table/currentGame';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { files } from '@device/files/files';
import { playerLifetime } from '@platform/core/lifetime';

const LINE_BREAK = '\r\n\r\n';
/** If there are more lines in memory, they are written to the file. */
const MAX_LOG_LINES = 100;

export function battleLogFolder(): string {
  return `${files.documents}/data/raraTarvine/battleLogs`;
}

function formatTime(now: Date): string {
  const [h, m, s] = [now.getHours(), now.getMinutes(), now.getSeconds()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${h}:${m}:${s}:${String(now.getMilliseconds()).padStart(3, '0')}`;
}

/** Returns a line of the log: the local time, and the parts separated by dashes. */
export function normalizeLogLines(parts: readonly unknown[], now = new Date()): string {
  try {
    const texts = parts.map((part) =>
      typeof part === 'object' ? JSON.stringify(part) : String(part),
    );
    return `${formatTime(now)} ${texts.map((text) => ` - ${text}`).join('')}`;
  } catch {
    return `${formatTime(now)}  - ERROR IN Stringifying Log`;
  }
}

/**
 * Log of what happens in a game, for the support team. There is one file per game, which
 * `battleLogUpload.ts` uploads after the game. Lines stay in memory until they are in a file.
 * Without a current game, they stay there until the next one.
 */
class BattleLog {
  private logsData: string[] = [];
  private logsDataMatchmaking: string[] = [];
  private writing = Promise.resolve();

  write(...parts: unknown[]): void {
    this.logsData.push(normalizeLogLines(parts));
    // Checks for a multiple, because lines stay in the list during a write: with `>`, each new line
    // would start another write.
    if (this.logsData.length % (MAX_LOG_LINES + 1) === 0) {
      this.publishLogs();
    }
  }

  /** Adds a line about a search. In the file, such lines come before those of the game itself. */
  writeLogsForMatchmaking(...parts: unknown[]): void {
    this.logsDataMatchmaking.push(normalizeLogLines(parts));
  }

  cleanMatchmakingLogs(): void {
    this.logsDataMatchmaking = [];
  }

  /**
   * Appends the lines in memory to the file of the current game, after earlier writes have ended.
   */
  publishLogs(): Promise<void> {
    const { BattleId } = gameTableVariables;
    if (BattleId) {
      this.writing = this.writing.then(() => this.flush(fileNameOf(BattleId))).catch(() => {});
    }
    return this.writing;
  }

  /**
   * Writes the lines for the current game, and deletes all others. The next player must not get
   * them.
   */
  writeAndClear(): void {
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
      await files.append(path, lines.map((line) => LINE_BREAK + line).join(''));
    } else {
      await files.makeFolder(folder);
      const search = [...this.logsDataMatchmaking];
      await files.write(path, [...deviceLines(), ...search, ...lines].join(LINE_BREAK));
      this.logsDataMatchmaking.splice(0, search.length);
    }
    this.logsData.splice(0, lines.length);
  }
}

/**
 * Returns the URL of a table for the log, without the key that gives access to the player's seat.
 */
export function urlForLog(battleURL: string): string {
  return battleURL.replace(/(__g_key_[^_&]*)[^&]*/, '$1');
}

/** Returns the name of a game's file. An id from the server must not lead to another folder. */
export function fileNameOf(battleId: string): string {
  return `${battleId.replace(/[^\w-]/g, '-')}.log`;
}

function deviceLines(): string[] {
  return Object.entries(phone.DeviceInfo).map(([key, value]) => `${key}  :  ${value}`);
}

export const Logger = new BattleLog();

gameLifetime.onEnd(() => void Logger.publishLogs());
playerLifetime.onEnd(() => Logger.writeAndClear());
