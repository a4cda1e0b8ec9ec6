import { SoundController } from '@app/assets/SoundController';
import { mixpanelEvent } from '@app/config/analytics';
import { CACHE, cacheGetData, cacheStoreData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { MixpanelEvents } from '../events';

/** How the player likes his table. */
export const tableSettings = playerLifetime.keep(() => ({
  AutoRoll: false,
  SoundEnabled: true,
  VibrateEnabled: true,
}));
const visits = playerLifetime.keep(() => ({ count: 0 }));

function hearSounds(on: boolean): void {
  const sounds = SoundController.getInstance();
  if (on) {
    sounds.unMuteSound();
  } else {
    sounds.muteSound();
  }
}

playerLifetime.onEnd(() => hearSounds(true));

/** The same on the phone, so that it outlives the run of the app. */
export const storedSettings = {
  /** Visits to the table so far, for the first-visit hints. */
  get TipsShownCount(): number {
    return visits.count;
  },

  set TipsShownCount(count: number) {
    visits.count = count;
    void storedSettings.TipsShownCountSetAsync(count);
  },

  async AutoRollGetFromAsync(): Promise<void> {
    tableSettings.AutoRoll = (await cacheGetData(CACHE.AUTO_ROLL)) === 'true';
  },

  async AutoRollSetAsync(value: boolean): Promise<void> {
    tableSettings.AutoRoll = value;
    await cacheStoreData(CACHE.AUTO_ROLL, String(value));
  },

  async SoundEnabledGetFromAsync(): Promise<void> {
    tableSettings.SoundEnabled = (await cacheGetData(CACHE.SOUND_ENABLED)) !== 'false';
    hearSounds(tableSettings.SoundEnabled);
  },

  async SoundEnabledSetAsync(value: boolean): Promise<void> {
    hearSounds(value);
    tableSettings.SoundEnabled = value;
    await cacheStoreData(CACHE.SOUND_ENABLED, String(value));
    mixpanelEvent(MixpanelEvents.SOUND_TOGGLED, { state: value });
  },

  async VibrateEnabledGetFromAsync(): Promise<void> {
    tableSettings.VibrateEnabled = (await cacheGetData(CACHE.VIBRATE_ENABLED)) !== 'false';
  },

  async VibrateEnabledSetAsync(value: boolean): Promise<void> {
    tableSettings.VibrateEnabled = value;
    await cacheStoreData(CACHE.VIBRATE_ENABLED, String(value));
  },

  async TipsShownCountGetFromAsync(): Promise<void> {
    storedSettings.TipsShownCount =
      Number.parseInt((await cacheGetData(CACHE.TIPS_SHOWN_COUNT)) ?? '', 10) || 0;
  },

  async TipsShownCountSetAsync(count: number): Promise<void> {
    await cacheStoreData(CACHE.TIPS_SHOWN_COUNT, String(count));
  },
};
