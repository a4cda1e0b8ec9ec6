import { handleSoundOnEnd } from '@app/gametable/stopSounds';
import { holdScreenOn, releaseScreenOn } from '@device/screen/keepAwake';
import { GLOBAL_EM_TYPE, type UiEventPayloads } from '@platform/core/eventBus';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    GLOBAL: { type: keyof typeof GLOBAL_EM_TYPE };
  }
}

/**
 * Keeps the phone's screen on while a game is running. When the game ends or the player leaves the
 * table, the screen may turn off again, and the game's sounds stop.
 */
export function handleGlobalEvents({ type }: UiEventPayloads['GLOBAL']): void {
  if (type === GLOBAL_EM_TYPE.ACQUIRE_LOCK) {
    holdScreenOn();
  } else {
    handleSoundOnEnd();
    releaseScreenOn();
  }
}
