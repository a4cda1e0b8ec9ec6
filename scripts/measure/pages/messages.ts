import { decodeWSMessage } from '@app/gametable/protocol/frames';
import { openConnection } from '@app/gametable/protocol/GameTableWsHandler';
import { setGameBoardConfig } from '@app/shell/startup/boardGeometry';
import '@app/store/rootStore';
import { finishTurns, installStandIns, Replay } from './standIns';

const WARM_UP = 100;
const GAMES = 300;

/** Milliseconds that the messages of a game take: merely decoded, and taken into the table's state. */
function measureMessages(recorded: number[][]) {
  const frames = recorded.map((bytes) => new Uint8Array(bytes));
  installStandIns();
  setGameBoardConfig();
  openConnection('ws://replay/table?t=1__g_key_1_x&playerId=1');

  const decode = () => frames.forEach(decodeWSMessage);
  const handle = () => {
    for (const frame of frames) {
      Replay.last?.onmessage?.({ data: frame.buffer });
      finishTurns();
    }
  };
  const spent = { decoding: 0, handling: 0 };
  for (let game = -WARM_UP; game < GAMES; game += 1) {
    const start = performance.now();
    decode();
    const middle = performance.now();
    handle();
    if (game >= 0) {
      spent.decoding += (middle - start) / GAMES;
      spent.handling += (performance.now() - middle) / GAMES;
    }
  }
  return spent;
}

Object.assign(window, { measureMessages });
