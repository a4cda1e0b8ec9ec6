import { openConnection } from '@app/gametable/protocol/GameTableWsHandler';
import { decodeWSMessage } from '@app/protocol/table/frames';
import { setGameBoardConfig } from '@app/shell/startup/boardGeometry';
import '@app/store/rootStore';
import type { Pair } from '../pairs';
import { finishTurns, installMocks, Replay } from './mocks';

/** The clock of a page is too coarse for a single game. */
const GAMES = 20;
const ROUNDS = 25;
/** By then the engine has compiled what it will. */
const WARM_UP = 5;

function timeOf(play: () => void): number {
  const start = performance.now();
  for (let game = 0; game < GAMES; game += 1) {
    play();
  }
  return (performance.now() - start) / GAMES;
}

/**
 * Milliseconds that the messages of a game take, merely decoded and taken into the table's state,
 * by turns: one pair of figures for each round.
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
      finishTurns();
    }
  };
  const round = () => ({ floor: timeOf(decode), app: timeOf(handle) });
  return Array.from({ length: WARM_UP + ROUNDS }, round).slice(WARM_UP);
}

Object.assign(window, { measureMessages });
