/*
 * Keeps the table's settings and the count of tips shown as stored values, and offers them to the
 * app through plain getters and load or save functions. The sound setting has a second effect:
 * loading or saving it also mutes or unmutes the `SoundController`, so the two have to change
 * together.
 */
import { SoundController } from '@app/assets/SoundController';
import { mixpanelEvent } from '@app/config/analytics';
import { CACHE } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { MixpanelEvents } from '../events';
import { storedValue, valuesOf } from '../storedValue';

export const autoRoll = storedValue(CACHE.AUTO_ROLL, false);
export const soundEnabled = storedValue(CACHE.SOUND_ENABLED, true);
export const vibrateEnabled = storedValue(CACHE.VIBRATE_ENABLED, true);
const tipsShown = storedValue(CACHE.TIPS_SHOWN_COUNT, 0);

function setSoundOn(on: boolean): void {
  const sounds = SoundController.getInstance();
  if (on) {
    sounds.unMuteSound();
  } else {
    sounds.muteSound();
  }
}

// Undoes a mute that came from this player's setting, so that it doesn't outlast the player.
playerLifetime.onEnd(() => setSoundOn(true));

/** The player's settings for the table. */
export const tableSettings = valuesOf({
  AutoRoll: autoRoll,
  SoundEnabled: soundEnabled,
  VibrateEnabled: vibrateEnabled,
});

/** Functions that load the table's settings from the phone's storage, and save them there. */
export const storedSettings = {
  /** Number of visits to the table. Some hints appear only on the first ones. */
  get TipsShownCount(): number {
    return tipsShown.value;
  },

  set TipsShownCount(count: number) {
    // A setter can't be awaited, so the promise of the save is dropped.
    void tipsShown.save(count);
  },

  async TipsShownCountGetFromAsync(): Promise<void> {
    await tipsShown.load();
    void tipsShown.store(tipsShown.value);
  },

  TipsShownCountSetAsync: tipsShown.store,
  AutoRollGetFromAsync: autoRoll.load,
  AutoRollSetAsync: autoRoll.save,
  VibrateEnabledGetFromAsync: vibrateEnabled.load,
  VibrateEnabledSetAsync: vibrateEnabled.save,

  async SoundEnabledGetFromAsync(): Promise<void> {
    // The load has to finish first, because the loaded value decides between mute and unmute.
    await soundEnabled.load();
    setSoundOn(soundEnabled.value);
  },

  async SoundEnabledSetAsync(value: boolean): Promise<void> {
    // The sound switches before the write, without waiting for storage. The event follows the
    // write, so a rejected save sends none.
    setSoundOn(value);
    await soundEnabled.save(value);
    mixpanelEvent(MixpanelEvents.SOUND_TOGGLED, { state: value });
  },
};
