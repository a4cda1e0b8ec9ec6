import { handleSoundOnEnd } from '@app/gametable/stopSounds';
import { holdScreenOn, releaseScreenOn } from '@device/screen/keepAwake';
import { GLOBAL_EM_TYPE, type UiEventPayloads } from '@platform/core/eventBus';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    GLOBAL: { type: keyof typeof GLOBAL_EM_TYPE };
  }
}

/**
 * Keeps the screen on while the game table is open. Stops the table's sounds when the player leaves
 * it.
 */
export function handleGlobalEvents({ type }: UiEventPayloads['GLOBAL']): void {
  if (type === GLOBAL_EM_TYPE.ACQUIRE_LOCK) {
    holdScreenOn();
  } else {
    handleSoundOnEnd();
    releaseScreenOn();
  }
}
