import { type LoadedSound, loadSound, type SoundSource } from '@device/sound/sound';
import { Logger } from '@platform/core/store';
import { type SoundName, soundFiles } from './sounds';

/** Names of the app's own sounds: `SoundType.DICE_ROLL` is `'DICE_ROLL'`. */
export const SoundType = Object.fromEntries(
  Object.keys(soundFiles).map((name) => [name, name]),
) as { readonly [Name in SoundName]: Name };
export type SoundType = SoundName;

/** The one owner of the game's sounds: the app's own and those of downloaded emojis, by name. */
export class SoundController {
  private static instance?: SoundController;
  private readonly sounds = new Map<string, LoadedSound>();
  /** What could not be loaded, until it is wanted. */
  private readonly missing = new Map<string, SoundSource>();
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
    this.setCustomSound(file, name).then(
      () => log('LOADED: ', name),
      () => {
        log('ERROR IN LOADING: ', name);
        this.missing.set(name, file);
      },
    );
  }

  async setCustomSound(file: SoundSource, name: string): Promise<LoadedSound> {
    this.forget(name);
    const sound = await loadSound(file);
    // Another load of the same name may have ended in the meantime.
    this.forget(name);
    this.keep(name, sound);
    return sound;
  }

  playSound(name: string, continuous = false, onEnd?: (success: boolean) => void): void {
    const sound = this.sounds.get(name);
    if (!sound) {
      this.loadMissing(name);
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

  /** Too late for this time, but not for the next. */
  private loadMissing(name: string): void {
    const file = this.missing.get(name);
    if (file !== undefined) {
      this.missing.delete(name);
      this.setNativeSound(file, name);
    }
  }

  stopSound(name: string): void {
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

  private keep(name: string, sound: LoadedSound): void {
    // Files may finish loading after the player has turned the sound off.
    sound.setVolume(this.muted ? 0 : 1);
    this.sounds.set(name, sound);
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
