import type { ErrorType } from './constants';
import { EventHandler } from './EventHandler';
import { parseError } from './parseError';

/** Event log of the base layer. The engine has its own, `Bootstrap.eventHandler`. */
export const eventHandler = new EventHandler();

export function onError(error: unknown, message: string, type: ErrorType): void {
  eventHandler.emitErrorEvent(message, parseError(error), type);
}
