import { playerLifetime } from '@platform/core/lifetime';
import { useSyncExternalStore } from 'react';
import type { LeagueId } from '../leagues';

/** Leagues whose entry is being bought. Each may have several buttons on screen. */
let underWay: readonly string[] = [];
const listeners = new Set<() => void>();

function update(next: readonly string[]): void {
  underWay = next;
  for (const listener of listeners) {
    listener();
  }
}

playerLifetime.onEnd(() => update([]));

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const isJoinUnderWay = (tournamentId: LeagueId): boolean => underWay.includes(String(tournamentId));

export const useJoinUnderWay = (tournamentId: LeagueId): boolean =>
  useSyncExternalStore(subscribe, () => isJoinUnderWay(tournamentId));

/** Runs the purchase unless one for this league runs already. */
export async function joinOnce(tournamentId: LeagueId, join: () => Promise<void>): Promise<void> {
  const id = String(tournamentId);
  if (underWay.includes(id)) {
    return;
  }
  update([...underWay, id]);
  try {
    await join();
  } finally {
    update(underWay.filter((other) => other !== id));
  }
}
