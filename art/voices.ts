/**
 * Synthesizes sounds. A wave returns the amplitude at a time in seconds, a `Voice` plays one wave
 * once, and `mix` combines several voices to a sound.
 */

import { SAMPLE_RATE } from './mp3';

/** Highest amplitude of a sound. Amplitudes above 1 would be cut off. */
const PEAK = 0.8;
/** Loudness of all sounds, as the mean amplitude (root mean square) of their loudest moment. */
const LOUDNESS = 0.12;
const MOMENT_SAMPLES = SAMPLE_RATE / 10;

type Wave = (time: number) => number;

export interface Voice {
  /** Start, in seconds from the beginning of the sound. */
  at: number;
  /** Duration in seconds. */
  length: number;
  wave: Wave;
  volume?: number;
  /** Seconds until the full volume. After that the voice fades out. */
  attack?: number;
}

const TURN = 2 * Math.PI;

const sine =
  (pitch: number): Wave =>
  (time) =>
    Math.sin(TURN * pitch * time);

/** A tone that slides from one frequency to another within the given seconds. */
export const slide =
  (from: number, to: number, seconds: number): Wave =>
  (time) =>
    Math.sin(TURN * (from * time + ((to - from) * time * time) / (2 * seconds)));

/** Struck wood: a tone with two overtones that fade faster. */
export const wood =
  (pitch: number): Wave =>
  (time) =>
    sine(pitch)(time) +
    0.45 * sine(pitch * 2.76)(time) * Math.exp(-time * 45) +
    0.25 * sine(pitch * 5.4)(time) * Math.exp(-time * 90);

const bell =
  (pitch: number): Wave =>
  (time) =>
    sine(pitch)(time) +
    0.35 * sine(pitch * 2)(time) * Math.exp(-time * 5) +
    0.15 * sine(pitch * 3.01)(time) * Math.exp(-time * 9);

/** Imitates a human voice that slides between two frequencies. `tremble` adds a vibrato. */
export const voice =
  (from: number, to: number, seconds: number, tremble = 0): Wave =>
  (time) => {
    const shaken = time + (tremble / from) * Math.sin(TURN * 7 * time) * 0.16;
    return (
      slide(from, to, seconds)(shaken) +
      0.5 * slide(2 * from, 2 * to, seconds)(shaken) +
      0.24 * slide(3 * from, 3 * to, seconds)(shaken)
    );
  };

/** Noise, identical at each run. It sounds duller with a higher `grain`. */
export function noise(grain: number): Wave {
  let seed = 7;
  let value = 0;
  return () => {
    seed = (seed * 16_807) % 2_147_483_647;
    value += ((seed / 2_147_483_647) * 2 - 1 - value) / grain;
    return value * Math.sqrt(grain);
  };
}

export const hit = (wave: Wave, at: number, length: number, volume = 1): Voice => ({
  at,
  length,
  wave,
  volume,
  attack: 0.002,
});
export const note = (pitch: number, at: number, length: number, volume = 1): Voice => ({
  at,
  length,
  wave: bell(pitch),
  volume,
  attack: 0.006,
});

export const [C5, D5, E5, G5, A5, C6, E6, G6] = [
  523, 587, 659, 784, 880, 1047, 1319, 1568,
] as const;

const envelope = (time: number, { length, attack = 0.005 }: Voice): number =>
  time < attack ? time / attack : (1 - (time - attack) / (length - attack)) ** 2;

/** Returns the mean amplitude (root mean square) of the loudest tenth of a second. */
function peakLoudness(samples: Float64Array): number {
  let power = 0;
  let most = 0;
  samples.forEach((value, index) => {
    power += value ** 2 - (samples[index - MOMENT_SAMPLES] ?? 0) ** 2;
    most = Math.max(most, power);
  });
  return Math.sqrt(most / MOMENT_SAMPLES);
}

/**
 * Adds up the voices, and gives all sounds the same loudness, multiplied by `loudness`. Sounds that
 * would exceed PEAK stay quieter.
 */
export function mix(voices: readonly Voice[], loudness = 1): Int16Array {
  const seconds = Math.max(...voices.map(({ at, length }) => at + length)) + 0.03;
  const samples = new Float64Array(Math.ceil(seconds * SAMPLE_RATE));
  for (const voice of voices) {
    const start = Math.round(voice.at * SAMPLE_RATE);
    const count = Math.floor(voice.length * SAMPLE_RATE);
    for (let index = 0; index < count; index += 1) {
      const time = index / SAMPLE_RATE;
      const value = voice.wave(time) * envelope(time, voice) * (voice.volume ?? 1);
      samples[start + index] = (samples[start + index] ?? 0) + value;
    }
  }
  const highest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const gain = Math.min((loudness * LOUDNESS) / peakLoudness(samples), PEAK / highest);
  return Int16Array.from(samples, (value) => Math.round(value * gain * 32_767));
}
