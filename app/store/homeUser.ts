import { getPlatformState } from '@platform/core/store';

/** Whether this user id, a number or text, is that of the signed-in player. */
export function isHomeUser(id?: number | string | null): boolean {
  return Boolean(Number(id)) && Number(id) === Number(getPlatformState().authStore.userId);
}
