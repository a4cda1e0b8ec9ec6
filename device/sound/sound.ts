import {
  type AudioPlayer,
  type AudioSource,
  createAudioPlayer,
  setAudioModeAsync,
} from 'expo-audio';
import type { LoadedSound, SoundSource } from './soundTypes';

export type { LoadedSound, SoundSource } from './soundTypes';

const toSource = (source: SoundSource): AudioSource =>
  typeof source === 'string' ? { uri: source } : source;

let isMixed = false;

/** Lets music from other apps continue. By default it would stop, even if the game is muted. */
function mixWithOthers(): void {
  if (!isMixed) {
    isMixed = true;
    setAudioModeAsync({
      interruptionMode: 'mixWithOthers',
      playsInSilentMode: true,
      // The app stops its sounds itself when it moves to the background. With `false` the module would
      // pause them and play the rest later.
      shouldPlayInBackground: true,
      allowsRecording: false,
      shouldRouteThroughEarpiece: false,
    }).catch(() => {});
  }
}

/** Loads a sound. Resolves when it can be played, and rejects if it can't be loaded. */
export async function loadSound(source: SoundSource): Promise<LoadedSound> {
  mixWithOthers();
  const player = createAudioPlayer(toSource(source));
  await ready(player);
  return wrap(player);
}

const LOAD_TIMEOUT_MS = 20_000;

/** Frees the memory of an audio player. `remove` alone only deletes it from the module's list. */
function free(player: AudioPlayer): void {
  player.remove();
  player.release();
}

function ready(player: AudioPlayer): Promise<void> {
  if (player.isLoaded) {
    return Promise.resolve();
  }
  return new Promise((resolve, reject) => {
    const settle = (act: () => void) => {
      clearTimeout(timer);
      subscription.remove();
      act();
    };
    const timer = setTimeout(
      () =>
        settle(() => {
          free(player);
          reject(new Error('The sound did not load in time'));
        }),
      LOAD_TIMEOUT_MS,
    );
    const subscription = player.addListener('playbackStatusUpdate', (status) => {
      if (status.isLoaded) {
        settle(resolve);
      }
    });
  });
}

function wrap(player: AudioPlayer): LoadedSound {
  let onEnd: ((success: boolean) => void) | undefined;
  let playing = false;
  player.addListener('playbackStatusUpdate', (status) => {
    if (!status.didJustFinish || player.loop) {
      return;
    }
    playing = false;
    const ended = onEnd;
    onEnd = undefined;
    ended?.(true);
  });
  return {
    isPlaying: () => playing,
    play({ continuous = false, onEnd: ended } = {}) {
      onEnd = ended;
      playing = true;
      player.loop = continuous;
      player.seekTo(0).catch(() => {});
      player.play();
    },
    stop() {
      onEnd = undefined;
      playing = false;
      player.pause();
      player.seekTo(0).catch(() => {});
    },
    setVolume(volume) {
      player.volume = volume;
    },
    release() {
      onEnd = undefined;
      playing = false;
      free(player);
    },
  };
}
