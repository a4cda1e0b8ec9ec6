/*
 * Describes the sound of each emoji as a list of voices that overlap in time, with starts and
 * lengths in seconds. Small helpers build the recurring sounds, and the table combines them under
 * the emoji's name. The times of thrown emojis follow the animation: `LANDS` is the moment of
 * frame 36 at 60 frames per second, so a change to the flight must be made here too.
 */
import { C6, E6, G5, G6, hit, noise, note, slide, type Voice, voice, wood } from '../voices';

/**
 * `length` goes to the wave as well as to the voice, so the glide from `from` to `to` fits the
 * time it is heard.
 */
const vocal = (
  from: number,
  to: number,
  at: number,
  length: number,
  { volume = 1, tremble = 0 } = {},
): Voice => ({ at, length, wave: voice(from, to, length, tremble), volume, attack: 0.03 });

/** Rushing air while an emoji flies. */
const whoosh = (length = 0.55): Voice => ({
  at: 0,
  length,
  wave: noise(7),
  volume: 0.3,
  attack: length * 0.6,
});
/** Second at which a thrown emoji lands. */
const LANDS = 0.6;

/**
 * Noise and a falling tone start together, and a longer noise follows 0.07 s later, so the whole
 * lasts 0.35 s.
 */
const splat = (at: number): Voice[] => [
  hit(noise(3), at, 0.09, 0.9),
  hit(slide(420, 130, 0.2), at, 0.2, 0.8),
  hit(noise(9), at + 0.07, 0.28, 0.7),
];
/**
 * The notes start 0.07 s apart but last 0.4 s each, so they ring together as a chord.
 */
const sparkle = (at: number): Voice[] =>
  [C6, E6, G6].map((pitch, index) => note(pitch, at + 0.07 * index, 0.4, 0.55));

/**
 * In `tw_cannon` the shot at 0.15 s matches frame 9 of the animation. In `tw_balloon` the rising
 * tone ends at 0.75 s, exactly when the burst begins. The rattle of `tw_knife` uses `0.3 - at` as
 * volume, falling from 0.3 to 0.12; a delay of 0.3 or more would leave no volume.
 */
export const emojiSounds: Readonly<Record<string, readonly Voice[]>> = {
  sm_happy: [vocal(430, 640, 0.14, 0.2), vocal(480, 760, 0.7, 0.26)],
  sm_laugh: [0, 0.16, 0.32, 0.48, 0.64, 0.8].map((at, index) =>
    vocal(560 - 26 * index, 440 - 24 * index, at, 0.14),
  ),
  sm_cool: [hit(wood(320), 0.25, 0.14), note(G5, 0.5, 0.35, 0.5), note(C6, 0.62, 0.6, 0.6)],
  sm_cheeky: [
    vocal(620, 480, 0.14, 0.13),
    vocal(500, 660, 0.34, 0.13),
    vocal(620, 480, 0.54, 0.18),
  ],
  sm_relief: [
    { at: 0.1, length: 0.9, wave: noise(5), volume: 0.35, attack: 0.3 },
    vocal(380, 250, 0.34, 0.6, { volume: 0.5 }),
  ],
  sm_evil: [0.44, 0.62, 0.8].map((at, index) =>
    vocal(230 - 18 * index, 170 - 14 * index, at, 0.17),
  ),
  sm_angry: [
    vocal(150, 230, 0.05, 0.4, { volume: 0.6 }),
    vocal(240, 190, 0.46, 0.6, { tremble: 3 }),
  ],
  sm_cry: [
    vocal(640, 520, 0.1, 0.4, { tremble: 2.4 }),
    vocal(600, 460, 0.56, 0.36, { tremble: 2.4 }),
    vocal(560, 400, 0.98, 0.42, { tremble: 2.4 }),
  ],
  sm_ouch: [hit(wood(190), 0, 0.16), vocal(720, 420, 0.07, 0.3), note(G6, 0.45, 0.5, 0.2)],
  sm_shocked: [vocal(380, 880, 0.06, 0.22), vocal(880, 700, 0.28, 0.5, { tremble: 1 })],
  sm_anxious: Array.from({ length: 13 }, (_, index) =>
    hit(wood(index % 2 ? 880 : 800), 0.08 * index, 0.05, 0.8),
  ),
  sm_sleepy: [
    { at: 0, length: 0.72, wave: noise(12), volume: 0.6, attack: 0.5 },
    vocal(300, 190, 0.8, 0.5, { volume: 0.5 }),
  ],
  tw_egg: [whoosh(), hit(noise(2), LANDS, 0.03, 0.9), ...splat(LANDS + 0.02)],
  tw_tomato: [whoosh(), ...splat(LANDS), hit(slide(300, 90, 0.25), LANDS + 0.04, 0.25, 0.6)],
  tw_flower: [whoosh(0.5), ...sparkle(LANDS)],
  tw_knife: [
    whoosh(),
    hit(wood(240), LANDS, 0.12),
    ...[0, 0.06, 0.12, 0.18].map((at) => hit(slide(1500, 1180, 0.06), LANDS + at, 0.06, 0.3 - at)),
  ],
  tw_cannon: [
    hit(slide(160, 48, 0.3), 0.15, 0.34, 1.1),
    hit(noise(4), 0.15, 0.22, 0.6),
    hit(slide(120, 42, 0.4), LANDS, 0.42, 1.2),
    hit(noise(6), LANDS, 0.4, 0.7),
  ],
  tw_balloon: [
    whoosh(0.5),
    { at: 0.58, length: 0.17, wave: slide(240, 620, 0.17), volume: 0.5, attack: 0.08 },
    hit(noise(2), 0.75, 0.05, 1),
    hit(noise(6), 0.78, 0.36, 0.8),
  ],
  tw_kudos: [whoosh(0.5), hit(wood(420), LANDS + 0.1, 0.12), ...sparkle(LANDS + 0.16)],
  tw_laddoo: [
    ...[0.31, 0.4, 0.5, 0.58].map((at, index) => hit(wood(360 + 70 * index), at, 0.11, 0.9)),
    ...sparkle(0.74),
  ],
};
