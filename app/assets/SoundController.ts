import { type LoadedSound, loadSound, type SoundSource } from '@device/sound/sound';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { Logger } from '@platform/core/store';
import { type SoundName, soundFiles } from './sounds';

/** Names of the app's own sounds: `SoundType.DICE_ROLL` is `'DICE_ROLL'`. */
export const SoundType = Object.fromEntries(
  Object.keys(soundFiles).map((name) => [name, name]),
) as { readonly [Name in SoundName]: Name };
export type SoundType = SoundName;

/** If loading takes longer, the sound is not played, because it would no longer fit the game. */
const MAX_SOUND_DELAY_MS = 500;

/** Plays all sounds of the game by name: those that are part of the app, and those of emojis. */
export class SoundController {
  private static instance?: SoundController;
  private readonly sounds = new Map<string, LoadedSound>();
  /** Sound files that are not loaded yet, or failed to load. `playSound` loads them. */
  private readonly files = new Map<string, SoundSource>();
  /** Names of the sounds that will be played once they are loaded. */
  private readonly pendingSounds = new Set<string>();
  private muted = false;

  /** Loads the sounds that are part of the app. */
  init(): void {
    log('INITIALIZING ALL AUDIOS');
    for (const [name, file] of Object.entries(soundFiles)) {
      this.setNativeSound(file, name);
    }
  }

  /** Registers a sound and loads it at once. */
  setNativeSound(file: SoundSource, name: string): void {
    this.setCustomSound(file, name);
    void this.load(name);
  }

  /**
   * Registers a sound that is loaded when it is first played. There are many emojis, but a phone
   * can only keep about forty sounds loaded.
   */
  setCustomSound(file: SoundSource, name: string): void {
    this.unload(name);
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
      // In the meantime another call may have loaded a sound with this name.
      this.unload(name);
      // The player may have turned the sound off in the meantime.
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
    // The app's own sounds, except the dice, stop the warning that the time is running out.
    // Emojis don't, because an opponent could use them to silence the warning.
    if (name !== SoundType.DICE_ROLL && name in soundFiles) {
      this.stopSound(SoundType.TIMER_END);
      this.stopSound(SoundType.EXTRA_TIME);
    }
    this.stopSound(name);
    sound.play({ continuous, onEnd });
  }

  private async loadAndPlay(name: string, ...options: [boolean, ((success: boolean) => void)?]) {
    if (!this.files.has(name)) {
      return;
    }
    const requestedAt = monotonicNow();
    this.pendingSounds.add(name);
    await this.load(name);
    const shouldPlay =
      this.pendingSounds.delete(name) && elapsedSince(requestedAt) < MAX_SOUND_DELAY_MS;
    if (shouldPlay && this.sounds.has(name)) {
      this.playSound(name, ...options);
    }
  }

  stopSound(name: string): void {
    this.pendingSounds.delete(name);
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

  private unload(name: string): void {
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
