import { useDataEvent } from '@platform/core/useDataEvent';
import { getTimeWithRelativeDate } from '@platform/core/utils/dates';
import { useReducer } from 'react';
import type { GameRecord } from './vocabulary';

/** Returns "Today, 5:07 pm", for example. Renders again after midnight, when "Today" is wrong. */
export function useStartTime({ starttime }: GameRecord): string {
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);
  useDataEvent(['newDay', 'connection'], renderAgain);
  return getTimeWithRelativeDate(Number(starttime));
}
