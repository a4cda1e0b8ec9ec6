import type { LoadedSound, SoundSource } from './soundTypes';

export type { LoadedSound, SoundSource } from './soundTypes';

let context: AudioContext | undefined;
let isTouched = false;

// Browsers allow no sound before the first touch or key press on the page.
const GESTURES = ['pointerdown', 'keydown'] as const;

function audio(): AudioContext {
  if (context) {
    return context;
  }
  const created = new AudioContext();
  const wake = () => {
    isTouched = true;
    created.resume().then(
      () => {
        for (const gesture of GESTURES) {
          document.removeEventListener(gesture, wake, true);
        }
      },
      () => {},
    );
  };
  for (const gesture of GESTURES) {
    document.addEventListener(gesture, wake, true);
  }
  context = created;
  return created;
}

/** Loads a sound. Resolves when it can be played, and rejects if it can't be loaded. */
export async function loadSound(source: SoundSource): Promise<LoadedSound> {
  // The app loads most sounds at once. Low priority keeps them from delaying what the player waits
  // for.
  const reply = await fetch(String(source), { priority: 'low' });
  if (!reply.ok) {
    throw new Error(`The sound could not be fetched (${reply.status})`);
  }
  return wrap(audio(), await audio().decodeAudioData(await reply.arrayBuffer()));
}

function wrap(output: AudioContext, buffer: AudioBuffer): LoadedSound {
  const volume = output.createGain();
  volume.connect(output.destination);
  let current: AudioBufferSourceNode | undefined;
  const stop = () => {
    const playing = current;
    current = undefined;
    playing?.stop();
  };
  return {
    isPlaying: () => current !== undefined,
    play({ continuous = false, onEnd } = {}) {
      stop();
      // Skips sounds before the first touch. Otherwise the browser would play them all together after it.
      if (output.state !== 'running' && !isTouched) {
        setTimeout(() => onEnd?.(false), buffer.duration * 1000);
        return;
      }
      const node = output.createBufferSource();
      node.buffer = buffer;
      node.loop = continuous;
      node.connect(volume);
      node.onended = () => {
        if (current !== node) {
          return;
        }
        current = undefined;
        onEnd?.(true);
      };
      current = node;
      node.start();
    },
    stop,
    setVolume(value) {
      volume.gain.value = value;
    },
    release() {
      stop();
      volume.disconnect();
    },
  };
}
