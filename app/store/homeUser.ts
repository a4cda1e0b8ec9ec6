import { getPlatformState } from '@platform/core/store';

/** Whether an id, in whatever form a server sends it, is the signed-in player's. */
export function isHomeUser(id?: number | string | null): boolean {
  return Boolean(Number(id)) && Number(id) === Number(getPlatformState().authStore.userId);
}
