import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { playerLifetime } from '@platform/core/lifetime';
import { sendAction } from '@platform/core/store';
import { LOBBY_ACTIONS } from './actions';

/** A short-lived text on the card of a battle. */
export interface TemplateStatus {
  templateId: string;
  field: string;
  value: string;
  /** Seconds. */
  displayTime: number;
}

/** The same on the tile of a league. */
export type TournamentStatus = Omit<TemplateStatus, 'templateId'> & { tournamentId: string };

/** Those that a list of battles brings with it. */
export function statusesOf(tiles: readonly BattleTile[]): TemplateStatus[] {
  return tiles.flatMap(({ battleID, templateUpdate }) =>
    battleID && templateUpdate?.value ? [{ ...templateUpdate, templateId: String(battleID) }] : [],
  );
}

/** Statuses without a lifetime are never shown. */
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

/** Takes each status off when its time is over; a newer one of the same card starts anew. */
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
