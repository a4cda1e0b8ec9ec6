/*
 * Describes the game's sounds as lists of timed voices and writes each one as an MP3 file.
 * `makeSounds` walks through `SOUNDS`, mixes the voices of an entry at its loudness, encodes the
 * mix and saves it under the entry's key. The same key links a sound to its loudness, so rename it
 * in both tables.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { toMp3 } from './mp3';
import {
  A5,
  C5,
  C6,
  D5,
  E5,
  E6,
  G5,
  G6,
  hit,
  mix,
  noise,
  note,
  slide,
  type Voice,
  wood,
} from './voices';

/** One knock for each cell that a pawn moves, when it lands there. Each is a little higher. */
const steps = (count: number): Voice[] =>
  Array.from({ length: count }, (_, step) =>
    hit(wood(430 + step * 38), 0.15 + step * 0.2, 0.13, 0.8 + step * 0.03),
  );

/**
 * Eight knocks, each with a short burst of noise, at uneven times so that they don't sound like a
 * rhythm. The remainder scatters the pitch between 620 and 879: the first three knocks get 620,
 * 757 and 634. The knocks weaken from 0.9 to 0.55.
 */
const rattle = (): Voice[] =>
  [0, 0.06, 0.11, 0.17, 0.22, 0.29, 0.35, 0.43].flatMap((at, index) => [
    hit(wood(620 + ((index * 137) % 260)), at, 0.07, 0.9 - index * 0.05),
    hit(noise(2), at, 0.02, 0.25),
  ]);

/** Relative loudness, 1 by default: low for sounds of every turn, high for successes. */
const LOUDNESSES: Readonly<Record<string, number>> = {
  dice_roll: 0.8,
  turn_switch: 0.6,
  safezone: 0.8,
  reaching_home: 1.3,
  best_score: 1.5,
  won_sound: 1.8,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((count) => [`pawn_movement_${count}`, 0.6])),
};

/**
 * Keys become file names. Voices may overlap, as in the closing chord of `won_sound`, where three
 * notes start at 0.42.
 */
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

export async function makeSounds(): Promise<void> {
  const folder = join(__dirname, '../app/assets/sounds');
  mkdirSync(folder, { recursive: true });
  let bytes = 0;
  for (const [name, voices] of Object.entries(SOUNDS)) {
    // Sounds without an entry in `LOUDNESSES` pass `undefined` here. Each file is finished before
    // the next one starts.
    const file = await toMp3(mix(voices, LOUDNESSES[name]));
    writeFileSync(join(folder, `${name}.mp3`), file);
    bytes += file.length;
  }
  process.stdout.write(`Sounds: ${Math.round(bytes / 1024)} kB\n`);
}
