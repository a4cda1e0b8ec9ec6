/*
 * Lists the bundled sounds under the keys by which they are played. The keys also steer behaviour:
 * `init` loads every entry at once, and `playSound` stops the time warnings for every name found
 * here except `DICE_ROLL`. A new entry therefore takes up one of the phone's few loaded sounds.
 */
import type { SoundSource } from '@device/sound/sound';

/** Sounds that are part of the app, by the names that `SoundController` uses. */
export const soundFiles = {
  PAWN_MOVEMENT_1: require('./sounds/pawn_movement_1.mp3') as SoundSource,
  PAWN_MOVEMENT_2: require('./sounds/pawn_movement_2.mp3') as SoundSource,
  PAWN_MOVEMENT_3: require('./sounds/pawn_movement_3.mp3') as SoundSource,
  PAWN_MOVEMENT_4: require('./sounds/pawn_movement_4.mp3') as SoundSource,
  PAWN_MOVEMENT_5: require('./sounds/pawn_movement_5.mp3') as SoundSource,
  PAWN_MOVEMENT_6: require('./sounds/pawn_movement_6.mp3') as SoundSource,
  DICE_ROLL: require('./sounds/dice_roll.mp3') as SoundSource,
  PAWN_KILL: require('./sounds/pawn_killed.mp3') as SoundSource,
  PAWN_HOME: require('./sounds/reaching_home.mp3') as SoundSource,
  SAFE_ZONE: require('./sounds/safezone.mp3') as SoundSource,
  TIMER_END: require('./sounds/timer_end.mp3') as SoundSource,
  EXTRA_TIME: require('./sounds/extra_time.mp3') as SoundSource,
  TURN_SWITCH: require('./sounds/turn_switch.mp3') as SoundSource,
  SECTION_UP: require('./sounds/section_up.mp3') as SoundSource,
  BEST_SCORE_SHOW: require('./sounds/best_score.mp3') as SoundSource,
  END_GAME_WON: require('./sounds/won_sound.mp3') as SoundSource,
} as const;

/**
 * Taken from the keys, so a new entry extends this type and `SoundType` without further changes,
 * and a removed one makes its uses fail to compile.
 */
export type SoundName = keyof typeof soundFiles;
