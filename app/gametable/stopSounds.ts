import { SoundController, SoundType } from '@app/assets/SoundController';

/**
 * Sounds that stop when the game ends, or when the player leaves the table or the app. Sounds about
 * the result continue.
 */
const GAME_SOUNDS = [
  SoundType.TIMER_END,
  SoundType.EXTRA_TIME,
  SoundType.PAWN_HOME,
  SoundType.SAFE_ZONE,
  SoundType.PAWN_MOVEMENT_1,
  SoundType.PAWN_MOVEMENT_2,
  SoundType.PAWN_MOVEMENT_3,
  SoundType.PAWN_MOVEMENT_4,
  SoundType.PAWN_MOVEMENT_5,
  SoundType.PAWN_MOVEMENT_6,
  SoundType.DICE_ROLL,
  SoundType.PAWN_KILL,
  SoundType.TURN_SWITCH,
];

/** Stops the sounds of the running game. */
export function handleSoundOnEnd(): void {
  const sounds = SoundController.getInstance();
  for (const name of GAME_SOUNDS) {
    sounds.stopSound(name);
  }
}
