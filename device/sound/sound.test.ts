/*
 * Tests `loadSound` and the sound it returns against a mock player whose status events the tests
 * send by hand through `report`. Each test gets a new player, so listeners and call counts don't
 * carry over.
 */
import { createAudioPlayer } from 'expo-audio';
import { loadSound } from './sound';

jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(),
  setAudioModeAsync: async () => {},
}));

type Status = { isLoaded?: boolean; didJustFinish?: boolean };

function createMockPlayer() {
  const listeners = new Set<(status: Status) => void>();
  return {
    isLoaded: false,
    loop: false,
    volume: 1,
    play: jest.fn(),
    pause: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
    seekTo: jest.fn(() => Promise.resolve()),
    addListener(_: string, listener: (status: Status) => void) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
    report: (status: Status) => {
      // Goes through a copy, because a listener may remove itself while it runs, as the one that
      // waits for loading does.
      for (const listener of [...listeners]) {
        listener(status);
      }
    },
  };
}

let player: ReturnType<typeof createMockPlayer>;
beforeEach(() => {
  player = createMockPlayer();
  (createAudioPlayer as jest.Mock).mockReturnValue(player);
});

async function load() {
  // `loadSound` runs up to its wait for the player before it returns the promise, so its listener
  // is already there for the report in the next line.
  const loading = loadSound(7);
  player.report({ isLoaded: true });
  return loading;
}

test('onEnd is called when the sound has finished, but not after stop', async () => {
  const sound = await load();
  const onEnd = jest.fn();
  sound.play({ onEnd });
  expect(player.play).toHaveBeenCalled();
  expect(sound.isPlaying()).toBe(true);
  player.report({ didJustFinish: true });
  expect(onEnd.mock.calls).toEqual([[true]]);
  expect(sound.isPlaying()).toBe(false);

  sound.play({ onEnd });
  sound.stop();
  // `stop` has dropped the callback, so this late end leaves the count at 1.
  player.report({ didJustFinish: true });
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a looping sound is still playing after its first run', async () => {
  const sound = await load();
  sound.play({ continuous: true });
  player.report({ didJustFinish: true });
  expect(sound.isPlaying()).toBe(true);
});

test('loadSound rejects and releases the player if the file does not load in time', async () => {
  jest.useFakeTimers();
  const loading = loadSound('file:///missing.mp3');
  // Set up before the time advances, so that the rejection already has a handler when the
  // 20-second limit passes.
  const outcome = expect(loading).rejects.toThrow('did not load');
  await jest.advanceTimersByTimeAsync(30_000);
  await outcome;
  expect(player.release).toHaveBeenCalled();
  jest.useRealTimers();
});
