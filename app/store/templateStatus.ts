import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { playerLifetime } from '@platform/core/lifetime';
import { sendAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';

/** A text that is shown on the card of a battle for a short time. */
export interface TemplateStatus {
  templateId: string;
  field: string;
  value: string;
  /** Time in seconds for which the text is shown. */
  displayTime: number;
}

/** A text that is shown on the tile of a league for a short time. */
export type TournamentStatus = Omit<TemplateStatus, 'templateId'> & { tournamentId: string };

/** Returns the status texts that are part of a list of battles. */
export function statusesOf(tiles: readonly BattleTile[]): TemplateStatus[] {
  return tiles.flatMap(({ battleID, templateUpdate }) =>
    battleID && templateUpdate?.value ? [{ ...templateUpdate, templateId: String(battleID) }] : [],
  );
}

/** Removes texts without a display time, which are never shown. */
export function timedOnly<Status extends { displayTime?: number }>(
  updates: Record<string, Status>,
): Record<string, Status> {
  return Object.fromEntries(Object.entries(updates).filter(([, status]) => status.displayTime));
}

type Timers = Map<string, ReturnType<typeof setTimeout>>;
const battleTimers: Timers = new Map();
const tournamentTimers: Timers = new Map();

playerLifetime.onEnd(() => {
  for (const timers of [battleTimers, tournamentTimers]) {
    for (const timer of timers.values()) {
      clearTimeout(timer);
    }
    timers.clear();
  }
});

/** Removes each text after its display time. A newer text on the same card restarts the time. */
export function handleTemplateStatusTimeout(
  updates: readonly (TemplateStatus | TournamentStatus)[],
  isTournament = false,
): void {
  const timers = isTournament ? tournamentTimers : battleTimers;
  const removal = isTournament
    ? LOBBY_ACTIONS.REMOVE_TOURNAMENT_TEMPLATE_STATUS
    : LOBBY_ACTIONS.REMOVE_TEMPLATE_STATUS;
  for (const update of updates) {
    const key = 'tournamentId' in update ? update.tournamentId : update.templateId;
    clearTimeout(timers.get(key));
    const remove = () => {
      timers.delete(key);
      sendAction(removal, key);
    };
    timers.set(key, setTimeout(remove, update.displayTime * 1000));
  }
}
