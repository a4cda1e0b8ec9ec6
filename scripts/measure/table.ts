import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableCodec } from '@app/protocol/table/tableSchema';
import { ChatMessageType } from '@app/protocol/table/vocabulary';
import type { Page, WebSocketRoute } from 'playwright-core';
import { type Colour, cellAt } from '../../backend/table/board';
import { type ServerMessage, writeFrame } from '../../backend/table/frames';
import { awaitTurn, makeGamesShort } from '../../e2e/game';
import type { TestEnvironment } from '../../e2e/testEnvironment';
import type { Pair } from './pairs';

const CELLS = 6;
/** Time in which a pawn moves over CELLS cells and then rests for a moment. */
const MOVE_MS = 1250;
/** Number of measurements without emojis, and as many with emojis. */
const ROUNDS = 6;

/**
 * Returns the frames per second in which at least one of the elements has moved.
 * @param moving CSS selector of the elements
 * @param rate factor by which the processor is slowed down
 */
async function countFrames(page: Page, moving: string, rate: number): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
  const frames = await page.evaluate<number>(`new Promise((done) => {
    const positions = () => [...document.querySelectorAll('${moving}')].map((element) => {
      const { x, y } = element.getBoundingClientRect();
      return x + ' ' + y;
    }).join();
    const end = performance.now() + ${MOVE_MS};
    let frames = 0;
    let last = positions();
    requestAnimationFrame(function count(now) {
      const next = positions();
      frames += next === last ? 0 : 1;
      last = next;
      now < end ? requestAnimationFrame(count) : done(frames);
    });
  })`);
  await session.detach();
  return (frames * 1000) / MOVE_MS;
}

/** Returns a page with four images that move and rest as long as the pawns do. */
const pageWithImages = (url: string) => `<body style="background: #170c29"><script>
  const pictures = [0, 1, 2, 3].map((row) => {
    const picture = new Image(24, 24);
    picture.src = '${url}';
    picture.style.cssText = 'position: absolute; top: ' + 100 * row + 'px';
    document.body.append(picture);
    return picture;
  });
  requestAnimationFrame(function move(now) {
    const distance = Math.min(1200, now % ${MOVE_MS}) / 4;
    for (const picture of pictures) {
      picture.style.transform = 'translateX(' + distance + 'px)';
    }
    requestAnimationFrame(move);
  });
</script>`;

const COLOURS: Record<string, Colour> = { g: 'green', y: 'yellow', b: 'blue', r: 'red' };

/** Returns the messages by which two players throw an egg at each other. */
function eggsBetween([one = 0, two = 0]: readonly number[]): ServerMessage[] {
  return [
    [one, two],
    [two, one],
  ].map(([fromPlayerId = 0, toPlayerId]) => {
    const emoji = { id: 'tw_egg_default', type: 2 };
    const msg = JSON.stringify({ fromPlayerId, emoji, toPlayerId });
    return { name: 'ChatReceive', body: { type: ChatMessageType.EMOJI, msg, fromPlayerId } };
  });
}

/**
 * Starts a game in the app. The returned functions send messages in the name of the table server:
 * `movePawnsTo` moves four pawns to a cell, and `throwEggs` lets two players throw eggs at each
 * other.
 */
async function openTable(environment: TestEnvironment) {
  await makeGamesShort(environment, 20);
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
  // Touches the button as on a phone. After a click, the browser would look for the element below
  // the mouse pointer in each frame.
  await player.find('Play for ₹10').tap();
  await awaitTurn(player);

  const send = (message: ServerMessage) => table?.send(Buffer.from(writeFrame(message)));
  const fourPawns = Object.entries(owners).filter(([id]) => /[12]$/.test(id));
  const movePawnsTo = (steps: number) => {
    const gameObjects = fourPawns.map(([id, owner]) => {
      const pathIndex = String(cellAt(COLOURS[id[0] ?? ''] ?? 'green', steps));
      return { id, owner, props: { pathIndex } };
    });
    send({ name: 'ForcedPositionUpdate', body: { gameObjects } });
  };
  const throwEggs = () => eggsBetween([...new Set(Object.values(owners))]).forEach(send);
  return { player, movePawnsTo, throwEggs };
}

/**
 * Measures frames per second while four pawns move, without and with two flying emojis. The
 * baseline is a page with four plain moving images.
 */
export async function measureFrames(
  environment: TestEnvironment,
  slowdown: number,
): Promise<Record<'pawns' | 'emojis', Pair[]>> {
  const { player, movePawnsTo, throwEggs } = await openTable(environment);
  await player.find('Emojis').waitFor();
  // Shows the emojis once before the measurement, because the first time they are also loaded.
  throwEggs();
  await player.find(/: egg$/).waitFor({ state: 'attached' });
  const { page: plainPage, context } = await environment.phone({ path: '/icon.svg' });
  const imageUrl = plainPage.url();
  await plainPage.goto('about:blank');
  await plainPage.setContent(pageWithImages(imageUrl));
  const rounds: Record<'pawns' | 'emojis', Pair[]> = { pawns: [], emojis: [] };
  for (let round = 0; round < 2 * ROUNDS; round += 1) {
    const hasEmojis = round % 2 === 1;
    if (hasEmojis) {
      throwEggs();
    }
    movePawnsTo(CELLS);
    const app = await countFrames(player.page, '[aria-label*=" pawn "]', slowdown);
    movePawnsTo(0);
    const baseline = await countFrames(plainPage, 'img', slowdown);
    rounds[hasEmojis ? 'emojis' : 'pawns'].push({ app, baseline });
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
