import { dispatchAction } from '@platform/core/store';
import type { TablePayloads } from './types';

/** `sendAction` for the actions that only the table's state takes. */
export function updateTable<Type extends keyof TablePayloads>(
  type: Type,
  payload: TablePayloads[Type],
): void {
  dispatchAction({ type, payload });
}
