import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const RATE = 22_050;
const KILOBITS = 48;
/** The highest sample, of 1: far from clipping. */
const PEAK = 0.5;
/** What the ear takes for loudness, the same for a knock and a bell: soft. */
const LOUDNESS = 0.12;
const MOMENT = RATE / 10;

type Wave = (time: number) => number;

interface Voice {
  /** Seconds from the beginning of the sound. */
  at: number;
  length: number;
  wave: Wave;
  volume?: number;
  /** Seconds in which the voice comes up; the rest of its length it fades. */
  attack?: number;
}

const TURN = 2 * Math.PI;

const sine =
  (pitch: number): Wave =>
  (time) =>
    Math.sin(TURN * pitch * time);

/** A pitch that slides to another over the given seconds. */
const slide =
  (from: number, to: number, seconds: number): Wave =>
  (time) =>
    Math.sin(TURN * (from * time + ((to - from) * time * time) / (2 * seconds)));

/** Struck wood: a tone with two overtones that die sooner. */
const wood =
  (pitch: number): Wave =>
  (time) =>
    sine(pitch)(time) +
    0.45 * sine(pitch * 2.76)(time) * Math.exp(-time * 45) +
    0.25 * sine(pitch * 5.4)(time) * Math.exp(-time * 90);

/** A small bell. */
const bell =
  (pitch: number): Wave =>
  (time) =>
    sine(pitch)(time) +
    0.35 * sine(pitch * 2)(time) * Math.exp(-time * 5) +
    0.15 * sine(pitch * 3.01)(time) * Math.exp(-time * 9);

/** Noise that is the same at each run; a higher `grain` sounds duller. */
function noise(grain: number): Wave {
  let seed = 7;
  let value = 0;
  return () => {
    seed = (seed * 16_807) % 2_147_483_647;
    value += ((seed / 2_147_483_647) * 2 - 1 - value) / grain;
    return value * Math.sqrt(grain);
  };
}

const hit = (wave: Wave, at: number, length: number, volume = 1): Voice => ({
  at,
  length,
  wave,
  volume,
  attack: 0.002,
});
const note = (pitch: number, at: number, length: number, volume = 1): Voice => ({
  at,
  length,
  wave: bell(pitch),
  volume,
  attack: 0.006,
});

const [C5, D5, E5, G5, A5, C6, E6, G6] = [523, 587, 659, 784, 880, 1047, 1319, 1568] as const;

/** One knock a cell as the pawn lands, each a little higher: the ear counts along. */
const steps = (count: number): Voice[] =>
  Array.from({ length: count }, (_, step) =>
    hit(wood(430 + step * 38), 0.15 + step * 0.2, 0.13, 0.8 + step * 0.03),
  );

const rattle = (): Voice[] =>
  [0, 0.06, 0.11, 0.17, 0.22, 0.29, 0.35, 0.43].flatMap((at, index) => [
    hit(wood(620 + ((index * 137) % 260)), at, 0.07, 0.9 - index * 0.05),
    hit(noise(2), at, 0.02, 0.25),
  ]);

const SOUNDS: Readonly<Record<string, readonly Voice[]>> = {
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((count) => [`pawn_movement_${count}`, steps(count)]),
  ),
  dice_roll: rattle(),
  pawn_killed: [
    hit(noise(5), 0, 0.16, 0.55),
    hit(slide(640, 210, 0.4), 0.02, 0.4),
    hit(wood(260), 0.3, 0.25, 0.9),
  ],
  reaching_home: [note(C5, 0, 0.5), note(E5, 0.1, 0.5), note(G5, 0.2, 0.5), note(C6, 0.3, 0.9)],
  safezone: [note(G5, 0, 0.35, 0.8), note(D5 * 2, 0.09, 0.6)],
  timer_end: [0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5].flatMap((at) => [
    hit(wood(980), at, 0.07),
    hit(wood(760), at + 0.25, 0.07, 0.7),
  ]),
  extra_time: [note(A5, 0, 0.3), note(A5, 0.2, 0.3), note(E6, 0.4, 0.6)],
  turn_switch: [{ at: 0, length: 0.22, wave: slide(420, 760, 0.22), volume: 0.7, attack: 0.05 }],
  section_up: [note(E5, 0, 0.25, 0.8), note(A5, 0.07, 0.4)],
  best_score: [note(G5, 0, 0.4), note(C6, 0.12, 0.4), note(E6, 0.24, 0.4), note(G6, 0.36, 1)],
  won_sound: [
    note(C5, 0, 0.4),
    note(E5, 0.14, 0.4),
    note(G5, 0.28, 0.4),
    note(C6, 0.42, 1.3),
    note(E5, 0.42, 1.3, 0.6),
    note(G5, 0.42, 1.3, 0.6),
    note(E6, 0.72, 0.5, 0.5),
    note(G6, 0.86, 1, 0.5),
  ],
};

const envelope = (time: number, { length, attack = 0.005 }: Voice): number =>
  time < attack ? time / attack : (1 - (time - attack) / (length - attack)) ** 2;

/** The mean power of the loudest tenth of a second, as an amplitude. */
function loudestMoment(samples: Float64Array): number {
  let power = 0;
  let most = 0;
  samples.forEach((value, index) => {
    power += value ** 2 - (samples[index - MOMENT] ?? 0) ** 2;
    most = Math.max(most, power);
  });
  return Math.sqrt(most / MOMENT);
}

/** Adds up the voices and brings the whole to the one loudness. */
function mix(voices: readonly Voice[]): Int16Array {
  const seconds = Math.max(...voices.map(({ at, length }) => at + length)) + 0.03;
  const samples = new Float64Array(Math.ceil(seconds * RATE));
  for (const voice of voices) {
    const start = Math.round(voice.at * RATE);
    const count = Math.floor(voice.length * RATE);
    for (let index = 0; index < count; index += 1) {
      const time = index / RATE;
      const value = voice.wave(time) * envelope(time, voice) * (voice.volume ?? 1);
      samples[start + index] = (samples[start + index] ?? 0) + value;
    }
  }
  const highest = samples.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const gain = Math.min(LOUDNESS / loudestMoment(samples), PEAK / highest);
  return Int16Array.from(samples, (value) => Math.round(value * gain * 32_767));
}

const toBytes = (part: Int8Array | Uint8Array) =>
  new Uint8Array(part.buffer, part.byteOffset, part.byteLength);

export async function makeSounds(): Promise<void> {
  const { Mp3Encoder } = await import('@breezystack/lamejs');
  const folder = join(__dirname, '../app/assets/sounds');
  mkdirSync(folder, { recursive: true });
  let bytes = 0;
  for (const [name, voices] of Object.entries(SOUNDS)) {
    const encoder = new Mp3Encoder(1, RATE, KILOBITS);
    const file = Buffer.concat([encoder.encodeBuffer(mix(voices)), encoder.flush()].map(toBytes));
    writeFileSync(join(folder, `${name}.mp3`), file);
    bytes += file.length;
  }
  process.stdout.write(`Sounds: ${Math.round(bytes / 1024)} kB\n`);
}
