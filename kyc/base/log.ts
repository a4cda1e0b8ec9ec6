import type { ErrorType } from './constants';
import { EventHandler } from './EventHandler';
import { parseError } from './parseError';

/** The base layer's own log. */
export const eventHandler = new EventHandler();

export function onError(error: unknown, message: string, type: ErrorType): void {
  eventHandler.emitErrorEvent(message, parseError(error), type);
}
