import { SERVER_MSG_TYPE } from '@app/gametable/protocol/messageTypes';
import { gameTableCodec } from '@app/gametable/protocol/tableSchema';
import type { Page, WebSocketRoute } from 'playwright-core';
import { type Colour, cellAt } from '../../backend/table/board';
import { writeFrame } from '../../backend/table/frames';
import { awaitTurn, playQuickly } from '../../e2e/game';
import type { House } from '../../e2e/kit';

const CELLS = 6;
/** A pawn's way over so many cells, and a moment of rest. */
const MOVE = 1250;
const MOVES = 4;
const SLOWDOWN = 4;

/** Frames drawn in the time of the moves, with the processor slowed down. */
async function countFrames(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const frames = await page.evaluate<number>(`new Promise((done) => {
    let frames = 0;
    const end = performance.now() + ${MOVES * MOVE};
    requestAnimationFrame(function count(now) {
      frames += 1;
      now < end ? requestAnimationFrame(count) : done(frames);
    });
  })`);
  await session.detach();
  return frames;
}

const PICTURES = `<body style="background: #170c29"><script>
  const pictures = [0, 1, 2, 3].map((row) => {
    const picture = new Image(24, 24);
    picture.src = '/icon.svg';
    picture.style.cssText = 'position: absolute; top: ' + 100 * row + 'px';
    document.body.append(picture);
    return picture;
  });
  requestAnimationFrame(function move(now) {
    for (const picture of pictures) {
      picture.style.transform = 'translateX(' + (now / 10 % 300) + 'px)';
    }
    requestAnimationFrame(move);
  });
</script>`;

const COLOURS: Record<string, Colour> = { g: 'green', y: 'yellow', b: 'blue', r: 'red' };

/** Frames with four pawns under way, beside those with four plain pictures. */
export async function measureFrames(house: House): Promise<{ pawns: number; pictures: number }> {
  await playQuickly(house, 20);
  const player = await house.phone({ signedIn: '9000000091', knowsRules: true });
  let table: WebSocketRoute | undefined;
  let owners: Record<string, number> = {};
  await player.page.routeWebSocket(/\/table\?/, (socket) => {
    table = socket;
    socket.connectToServer().onMessage((frame) => {
      owners = { ...owners, ...pawnsIn(frame) };
      socket.send(frame);
    });
  });
  await player.page.reload();
  await player.press('Play for ₹10');
  await awaitTurn(player);

  const four = Object.entries(owners).filter(([id]) => /[12]$/.test(id));
  let steps = 0;
  const move = () => {
    steps += CELLS;
    const gameObjects = four.map(([id, owner]) => {
      const pathIndex = String(cellAt(COLOURS[id[0] ?? ''] ?? 'green', steps));
      return { id, owner, props: { pathIndex } };
    });
    table?.send(Buffer.from(writeFrame({ name: 'ForcedPositionUpdate', body: { gameObjects } })));
  };
  move();
  const timer = setInterval(move, MOVE);
  const pawns = await countFrames(player.page);
  clearInterval(timer);

  const plain = await player.context.newPage();
  await plain.goto(new URL('/icon.svg', player.page.url()).href);
  await plain.goto('about:blank');
  await plain.setContent(PICTURES);
  const pictures = await countFrames(plain);
  await player.context.close();
  return { pawns, pictures };
}

function pawnsIn(frame: string | Buffer): Record<string, number> {
  const { type, message } = gameTableCodec.decode('baseMessage.WSMessage', Buffer.from(frame));
  if (type !== SERVER_MSG_TYPE.GameState) {
    return {};
  }
  const { gameObject } = gameTableCodec.decode('s2c.GameState', message);
  return Object.fromEntries(gameObject.map(({ id, owner }) => [id, owner]));
}
