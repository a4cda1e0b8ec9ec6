import { createAudioPlayer } from 'expo-audio';
import { loadSound } from './sound';

jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(),
  setAudioModeAsync: async () => {},
}));

type Status = { isLoaded?: boolean; didJustFinish?: boolean };

function recordedPlayer() {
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
      for (const listener of [...listeners]) {
        listener(status);
      }
    },
  };
}

let player: ReturnType<typeof recordedPlayer>;
beforeEach(() => {
  player = recordedPlayer();
  (createAudioPlayer as jest.Mock).mockReturnValue(player);
});

async function load() {
  const loading = loadSound(7);
  player.report({ isLoaded: true });
  return loading;
}

test('tells when it has played out, and not after a stop', async () => {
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
  player.report({ didJustFinish: true });
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('a looping sound has no end', async () => {
  const sound = await load();
  sound.play({ continuous: true });
  player.report({ didJustFinish: true });
  expect(sound.isPlaying()).toBe(true);
});

test('a file that never loads is given up', async () => {
  jest.useFakeTimers();
  const loading = loadSound('file:///missing.mp3');
  const outcome = expect(loading).rejects.toThrow('did not load');
  await jest.advanceTimersByTimeAsync(30_000);
  await outcome;
  expect(player.release).toHaveBeenCalled();
  jest.useRealTimers();
});
