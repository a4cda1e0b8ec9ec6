import type { LoadedSound, SoundSource } from './soundTypes';

export type { LoadedSound, SoundSource } from './soundTypes';

let context: AudioContext | undefined;
let isTouched = false;

// Browsers keep a page silent until it is touched for the first time.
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

/** Starts loading at once; resolves when the sound can be played, fails when it never will be. */
export async function loadSound(source: SoundSource): Promise<LoadedSound> {
  // They come all at once, and must not hold up what the player has pressed.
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
      // Started before the first touch, it would only be heard then, with all others at once.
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
