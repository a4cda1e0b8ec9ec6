import { type LoadedSound, loadSound, type SoundSource } from '@device/sound/sound';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { Logger } from '@platform/core/store';
import { type SoundName, soundFiles } from './sounds';

/** Names of the app's own sounds: `SoundType.DICE_ROLL` is `'DICE_ROLL'`. */
export const SoundType = Object.fromEntries(
  Object.keys(soundFiles).map((name) => [name, name]),
) as { readonly [Name in SoundName]: Name };
export type SoundType = SoundName;

/** Milliseconds after which a sound no longer fits what it belongs to. */
const MAX_SOUND_DELAY_MS = 500;

/** The one owner of the game's sounds: the app's own and those of downloaded emojis, by name. */
export class SoundController {
  private static instance?: SoundController;
  private readonly sounds = new Map<string, LoadedSound>();
  /** Not loaded yet, or in vain: each is tried when it is next played. */
  private readonly files = new Map<string, SoundSource>();
  /** What plays as soon as it has been loaded. */
  private readonly awaited = new Set<string>();
  private muted = false;

  /** Loads the app's own sounds. */
  init(): void {
    log('INITIALIZING ALL AUDIOS');
    for (const [name, file] of Object.entries(soundFiles)) {
      this.setNativeSound(file, name);
    }
  }

  /** A name has no sound until its file is loaded. */
  setNativeSound(file: SoundSource, name: string): void {
    this.setCustomSound(file, name);
    void this.load(name);
  }

  /** Loaded when it is first played: a phone has room for forty sounds, and there are many emojis. */
  setCustomSound(file: SoundSource, name: string): void {
    this.forget(name);
    this.files.set(name, file);
  }

  private async load(name: string): Promise<void> {
    const file = this.files.get(name);
    if (file === undefined) {
      return;
    }
    this.files.delete(name);
    try {
      const sound = await loadSound(file);
      // Another load of the same name may have ended in the meantime.
      this.forget(name);
      // And the player may have turned the sound off.
      sound.setVolume(this.muted ? 0 : 1);
      this.sounds.set(name, sound);
      log('LOADED: ', name);
    } catch {
      log('ERROR IN LOADING: ', name);
      this.files.set(name, file);
    }
  }

  playSound(name: string, continuous = false, onEnd?: (success: boolean) => void): void {
    const sound = this.sounds.get(name);
    if (!sound) {
      void this.loadAndPlay(name, continuous, onEnd);
      return;
    }
    log('PLAYING AUDIO:', name, 'CONTINUOUS: ', continuous);
    // Nor may an emoji, maybe an opponent's, drown the warning that time runs out.
    if (name !== SoundType.DICE_ROLL && name in soundFiles) {
      this.stopSound(SoundType.TIMER_END);
      this.stopSound(SoundType.EXTRA_TIME);
    }
    this.stopSound(name);
    sound.play({ continuous, onEnd });
  }

  private async loadAndPlay(name: string, ...how: [boolean, ((success: boolean) => void)?]) {
    if (!this.files.has(name)) {
      return;
    }
    const wantedAt = monotonicNow();
    this.awaited.add(name);
    await this.load(name);
    const isAwaited = this.awaited.delete(name) && elapsedSince(wantedAt) < MAX_SOUND_DELAY_MS;
    if (isAwaited && this.sounds.has(name)) {
      this.playSound(name, ...how);
    }
  }

  stopSound(name: string): void {
    this.awaited.delete(name);
    const sound = this.sounds.get(name);
    if (sound?.isPlaying()) {
      log('STOPPING AUDIO:', name);
      sound.stop();
    }
  }

  muteSound(): void {
    this.setMuted(true);
  }

  unMuteSound(): void {
    this.setMuted(false);
  }

  private setMuted(muted: boolean): void {
    this.muted = muted;
    for (const sound of this.sounds.values()) {
      sound.setVolume(muted ? 0 : 1);
    }
  }

  private forget(name: string): void {
    this.sounds.get(name)?.release();
    this.sounds.delete(name);
  }

  static getInstance(): SoundController {
    SoundController.instance ??= new SoundController();
    return SoundController.instance;
  }
}

function log(...parts: unknown[]): void {
  Logger.write('AUDIO', ...parts);
}
