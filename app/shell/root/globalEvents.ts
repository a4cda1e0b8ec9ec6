import { handleSoundOnEnd } from '@app/gametable/stopSounds';
import { holdScreenOn, releaseScreenOn } from '@device/screen/keepAwake';
import { GLOBAL_EM_TYPE, type UiEventPayloads } from '@platform/core/eventBus';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    GLOBAL: { type: keyof typeof GLOBAL_EM_TYPE };
  }
}

/** The table keeps the screen on while it is played, and falls silent when it is left. */
export function handleGlobalEvents({ type }: UiEventPayloads['GLOBAL']): void {
  if (type === GLOBAL_EM_TYPE.ACQUIRE_LOCK) {
    holdScreenOn();
  } else {
    handleSoundOnEnd();
    releaseScreenOn();
  }
}
