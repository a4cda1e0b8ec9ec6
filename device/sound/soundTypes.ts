/** What the packager gives for a required file (a number on phones), or a file's address. */
export type SoundSource = number | string;

export interface LoadedSound {
  isPlaying(): boolean;
  /** Plays from the beginning. `onEnd` comes when it has played out, never after a stop. */
  play(options?: { continuous?: boolean; onEnd?: (success: boolean) => void }): void;
  stop(): void;
  /** Between 0 and 1. */
  setVolume(volume: number): void;
  release(): void;
}
