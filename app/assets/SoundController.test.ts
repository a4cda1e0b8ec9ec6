import { SoundController, SoundType } from './SoundController';

const mockPlaying = new Set<string>();
const mockVolumes = new Map<string, number>();
const mockLine = { isDown: false };

jest.mock('./sounds', () => ({
  soundFiles: { DICE_ROLL: 'dice', TIMER_END: 'timer', EXTRA_TIME: 'extra', PAWN_KILL: 'kill' },
}));
jest.mock('@device/sound/sound', () => ({
  loadSound: async (source: string) => {
    if (mockLine.isDown) {
      throw new Error('No line');
    }
    return {
      isPlaying: () => mockPlaying.has(source),
      play: () => mockPlaying.add(source),
      stop: () => mockPlaying.delete(source),
      setVolume: (volume: number) => mockVolumes.set(source, volume),
      release: () => mockPlaying.delete(source),
    };
  },
}));

const sounds = SoundController.getInstance();

test('any sound but the dice silences the warnings of the turn', async () => {
  sounds.init();
  await Promise.resolve();
  sounds.playSound(SoundType.TIMER_END);
  sounds.playSound(SoundType.DICE_ROLL);
  expect([...mockPlaying]).toEqual(['timer', 'dice']);
  sounds.playSound(SoundType.PAWN_KILL);
  expect([...mockPlaying]).toEqual(['dice', 'kill']);
  sounds.playSound('PAWN_MOVEMENT_7');
  expect([...mockPlaying]).toEqual(['dice', 'kill']);
});

test('a sound that arrives while the game is mute is mute too', async () => {
  sounds.muteSound();
  await sounds.setCustomSound('egg', 'tw_egg_default');
  expect(mockVolumes.get('egg')).toBe(0);
  sounds.unMuteSound();
  expect([...mockVolumes.values()]).toEqual([1, 1, 1, 1, 1]);
});

test('a sound that did not come is fetched again once it is wanted', async () => {
  const settle = () => new Promise(process.nextTick);
  mockLine.isDown = true;
  sounds.setNativeSound('chime', 'TURN');
  await settle();
  mockLine.isDown = false;
  sounds.playSound('TURN');
  expect(mockPlaying).not.toContain('chime');
  await settle();
  sounds.playSound('TURN');
  expect(mockPlaying).toContain('chime');
});
