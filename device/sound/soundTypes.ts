/**
 * Result of `require` for a sound file (a number on phones, a URL in browsers), or the URL of a file.
 */
export type SoundSource = number | string;

export interface LoadedSound {
  isPlaying(): boolean;
  /**
   * Plays from the beginning. `onEnd` is called when the sound has finished, but not after `stop`. It
   * gets false if the browser didn't allow the sound.
   */
  play(options?: { continuous?: boolean; onEnd?: (success: boolean) => void }): void;
  stop(): void;
  /** Sets the volume, from 0 to 1. */
  setVolume(volume: number): void;
  release(): void;
}
