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

const settle = () => new Promise(process.nextTick);

test("an emoji's sound is loaded when it is first played, and mute while the game is", async () => {
  sounds.muteSound();
  sounds.setCustomSound('egg', 'tw_egg_default');
  await settle();
  expect(mockVolumes.has('egg')).toBe(false);
  sounds.playSound('tw_egg_default');
  await settle();
  expect(mockPlaying).toContain('egg');
  expect(mockVolumes.get('egg')).toBe(0);
  sounds.unMuteSound();
  expect([...mockVolumes.values()]).toEqual([1, 1, 1, 1, 1]);
});

test('a sound that did not come is fetched again once it is wanted, and plays unless that is over', async () => {
  mockLine.isDown = true;
  sounds.setNativeSound('chime', 'TURN');
  await settle();
  mockLine.isDown = false;
  sounds.playSound('TURN');
  sounds.stopSound('TURN');
  await settle();
  expect(mockPlaying).not.toContain('chime');
  sounds.playSound('TURN');
  expect(mockPlaying).toContain('chime');
});
