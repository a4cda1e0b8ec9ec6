import { sendAction } from '@platform/core/store';
import type { TablePayloads } from './types';

/** Changes the table's state; the payload must be that of the action. */
export function updateTable<Type extends keyof TablePayloads>(
  type: Type,
  payload: TablePayloads[Type],
): void {
  sendAction(type, payload);
}
