import { openConnection } from '@app/gametable/protocol/GameTableWsHandler';
import { decodeWSMessage } from '@app/protocol/table/frames';
import { setGameBoardConfig } from '@app/shell/startup/boardGeometry';
import '@app/store/rootStore';
import type { Pair } from '../pairs';
import { installMocks, Replay, runPendingTasks } from './mocks';

/** Games per measurement, because the browser's clock is too imprecise for a single one. */
const GAMES = 20;
const ROUNDS = 25;
/** Number of rounds before the measurement, until the JavaScript engine has optimised the code. */
const WARM_UP_ROUNDS = 5;

function millisecondsPerGame(play: () => void): number {
  const start = performance.now();
  for (let game = 0; game < GAMES; game += 1) {
    play();
  }
  return (performance.now() - start) / GAMES;
}

/**
 * Measures the milliseconds for all messages of a game, in several rounds. `app` handles them like
 * the game table does, and `baseline` only decodes them.
 */
function measureMessages(recorded: number[][]): Pair[] {
  const frames = recorded.map((bytes) => new Uint8Array(bytes));
  installMocks();
  setGameBoardConfig();
  openConnection('ws://replay/table?t=1__g_key_1_x&playerId=1');

  const decode = () => frames.forEach(decodeWSMessage);
  const handle = () => {
    for (const frame of frames) {
      Replay.last?.onmessage?.({ data: frame.buffer });
      runPendingTasks();
    }
  };
  const round = () => ({ baseline: millisecondsPerGame(decode), app: millisecondsPerGame(handle) });
  return Array.from({ length: WARM_UP_ROUNDS + ROUNDS }, round).slice(WARM_UP_ROUNDS);
}

Object.assign(window, { measureMessages });
