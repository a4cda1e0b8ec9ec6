/*
 * Tests the shared `SoundController` with fake sounds: `play` and `stop` add and remove a file in
 * `mockPlaying`, and `setVolume` records its value in `mockVolumes`. The controller and these
 * records are not reset between tests, so the second test counts on the four sounds that `init`
 * loaded in the first.
 */
import { SoundController, SoundType } from './SoundController';

const mockPlaying = new Set<string>();
const mockVolumes = new Map<string, number>();
const mockNetwork = { isDown: false };

jest.mock('./sounds', () => ({
  soundFiles: { DICE_ROLL: 'dice', TIMER_END: 'timer', EXTRA_TIME: 'extra', PAWN_KILL: 'kill' },
}));
jest.mock('@device/sound/sound', () => ({
  loadSound: async (source: string) => {
    if (mockNetwork.isDown) {
      throw new Error('Sound could not be loaded');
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

test('every sound of the game except the dice stops the time warnings', async () => {
  sounds.init();
  // One turn of the promise queue is enough, because the fake `loadSound` never waits. Before
  // that, `playSound` would find no loaded sounds.
  await Promise.resolve();
  sounds.playSound(SoundType.TIMER_END);
  sounds.playSound(SoundType.DICE_ROLL);
  expect([...mockPlaying]).toEqual(['timer', 'dice']);
  sounds.playSound(SoundType.PAWN_KILL);
  expect([...mockPlaying]).toEqual(['dice', 'kill']);
  sounds.playSound('PAWN_MOVEMENT_7');
  expect([...mockPlaying]).toEqual(['dice', 'kill']);
});

/**
 * Resolves after the promise callbacks that are already queued, and those they queue in turn, so a
 * whole load is over.
 */
const settle = () => new Promise(process.nextTick);

test("an emoji's sound is loaded when it is first played, and is silent while the sound is off", async () => {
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

test('a sound that failed to load is loaded again when it is played, and stays silent if it is stopped first', async () => {
  mockNetwork.isDown = true;
  sounds.setNativeSound('chime', 'TURN');
  await settle();
  mockNetwork.isDown = false;
  sounds.playSound('TURN');
  // Takes the name out of `pendingSounds`: the load that `playSound` began still finishes, but
  // plays nothing. The next `playSound` therefore needs no wait.
  sounds.stopSound('TURN');
  await settle();
  expect(mockPlaying).not.toContain('chime');
  sounds.playSound('TURN');
  expect(mockPlaying).toContain('chime');
});
