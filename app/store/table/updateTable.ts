import { dispatchAction } from '@platform/core/store';
import type { TablePayloads } from './types';

/** Like `sendAction`, for actions that only change the table state. */
export function updateTable<Type extends keyof TablePayloads>(
  type: Type,
  payload: TablePayloads[Type],
): void {
  dispatchAction({ type, payload });
}
