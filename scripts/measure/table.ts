import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableCodec } from '@app/protocol/table/tableSchema';
import { ChatMessageType } from '@app/protocol/table/vocabulary';
import type { Page, WebSocketRoute } from 'playwright-core';
import { type Colour, cellAt } from '../../backend/table/board';
import { type ServerMessage, writeFrame } from '../../backend/table/frames';
import { awaitTurn, playQuickly } from '../../e2e/game';
import type { TestEnvironment } from '../../e2e/testEnvironment';
import type { Pair } from './pairs';

const CELLS = 6;
/** A pawn's way over so many cells, and a moment of rest. */
const MOVE = 1250;
/** Of each kind. */
const ROUNDS = 6;

/** Frames a second in which one of these stood elsewhere than before, the processor slowed so much. */
async function countFrames(page: Page, moving: string, rate: number): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  const frames = await page.evaluate<number>(`new Promise((done) => {
    const places = () => [...document.querySelectorAll('${moving}')].map((thing) => {
      const { x, y } = thing.getBoundingClientRect();
      return x + ' ' + y;
    }).join();
    const end = performance.now() + ${MOVE};
    let frames = 0;
    let last = places();
    requestAnimationFrame(function count(now) {
      const next = places();
      frames += next === last ? 0 : 1;
      last = next;
      now < end ? requestAnimationFrame(count) : done(frames);
    });
  })`);
  await session.detach();
  return (frames * 1000) / MOVE;
}

/** Each goes its way in the time of a move, and rests as long as a pawn does. */
const picturesOf = (address: string) => `<body style="background: #170c29"><script>
  const pictures = [0, 1, 2, 3].map((row) => {
    const picture = new Image(24, 24);
    picture.src = '${address}';
    picture.style.cssText = 'position: absolute; top: ' + 100 * row + 'px';
    document.body.append(picture);
    return picture;
  });
  requestAnimationFrame(function move(now) {
    const way = Math.min(1200, now % ${MOVE}) / 4;
    for (const picture of pictures) {
      picture.style.transform = 'translateX(' + way + 'px)';
    }
    requestAnimationFrame(move);
  });
</script>`;

const COLOURS: Record<string, Colour> = { g: 'green', y: 'yellow', b: 'blue', r: 'red' };

/** From each of two players something that flies to the other. */
function throwsOf([one = 0, two = 0]: readonly number[]): ServerMessage[] {
  return [
    [one, two],
    [two, one],
  ].map(([fromPlayerId = 0, toPlayerId]) => {
    const emoji = { id: 'tw_egg_default', type: 2 };
    const msg = JSON.stringify({ fromPlayerId, emoji, toPlayerId });
    return { name: 'ChatReceive', body: { type: ChatMessageType.EMOJI, msg, fromPlayerId } };
  });
}

/** Sends four pawns of a running game round the board, as its server would. */
async function openTable(environment: TestEnvironment) {
  await playQuickly(environment, 20);
  const player = await environment.phone({ signedIn: '9000000091', knowsRules: true });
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
  // By touch, as on a phone: a mouse would stay, and ask in each frame what lies below it.
  await player.find('Play for ₹10').tap();
  await awaitTurn(player);

  const send = (message: ServerMessage) => table?.send(Buffer.from(writeFrame(message)));
  const four = Object.entries(owners).filter(([id]) => /[12]$/.test(id));
  const place = (steps: number) => {
    const gameObjects = four.map(([id, owner]) => {
      const pathIndex = String(cellAt(COLOURS[id[0] ?? ''] ?? 'green', steps));
      return { id, owner, props: { pathIndex } };
    });
    send({ name: 'ForcedPositionUpdate', body: { gameObjects } });
  };
  const talk = () => throwsOf([...new Set(Object.values(owners))]).forEach(send);
  return { player, place, talk };
}

/**
 * Frames a second with four pawns on their way, beside those with four plain pictures; then the
 * same with two emojis in flight.
 */
export async function measureFrames(
  environment: TestEnvironment,
  slowdown: number,
): Promise<Record<'pawns' | 'emojis', Pair[]>> {
  const { player, place, talk } = await openTable(environment);
  await player.find('Emojis').waitFor();
  // What is seen for the first time is also loaded.
  talk();
  await player.find(/: egg$/).waitFor({ state: 'attached' });
  const { page: plain, context } = await environment.phone({ path: '/icon.svg' });
  const picture = plain.url();
  await plain.goto('about:blank');
  await plain.setContent(picturesOf(picture));
  const rounds: Record<'pawns' | 'emojis', Pair[]> = { pawns: [], emojis: [] };
  for (let round = 0; round < 2 * ROUNDS; round += 1) {
    const hasEmojis = round % 2 === 1;
    if (hasEmojis) {
      talk();
    }
    place(CELLS);
    const app = await countFrames(player.page, '[aria-label*=" pawn "]', slowdown);
    place(0);
    const floor = await countFrames(plain, 'img', slowdown);
    rounds[hasEmojis ? 'emojis' : 'pawns'].push({ app, floor });
  }
  await Promise.all([player.context.close(), context.close()]);
  return rounds;
}

function pawnsIn(frame: string | Buffer): Record<string, number> {
  const { type, message } = gameTableCodec.decode('baseMessage.WSMessage', Buffer.from(frame));
  if (type !== SERVER_MSG_TYPE.GameState) {
    return {};
  }
  const { gameObject } = gameTableCodec.decode('s2c.GameState', message);
  return Object.fromEntries(gameObject.map(({ id, owner }) => [id, owner]));
}
