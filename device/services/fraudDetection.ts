/*
 * Records the start through `collect`, without the session ID.
 */
import { collect } from './collector';

export const fraudDetection = {
  start(userId: string, _sessionId: string, environment: string, isLogging: boolean): void {
    collect('fraudDetection', 'start', userId, environment, isLogging);
  },
};
