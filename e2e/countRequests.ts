// `npm run count:requests`: counts the requests and lobby socket messages that the app sends for a
// start, for a game, for a return from the background after all tabs were open, and at midnight.
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { codec } from '../backend/lobby/connections';
import { build } from '../scripts/build.mjs';
import { leaveFor, moveDates } from './absence';
import { AFTER_GAME, makeGamesShort, playToTheEnd } from './game';
import { openTestEnvironment, type Player } from './testEnvironment';
import { endpointOf, REPEATED } from './traffic';

/** Returns whether the app repeats this request all the time. The sum leaves it out. */
const isRepeated = (name: string) =>
  REPEATED.test(name) || /PING_REQUEST|ONLINE_COUNT_REQUEST/.test(name);
const HOUR_MS = 3_600_000;
/** The app notices a new day within this time. */
const NEW_DAY_MS = 10_000;
/** A step is over once the app has sent nothing for so long. */
const QUIET_MS = 4000;

/** Records what the app sends, except for requests for the app's own files. */
function record({ page, context }: Player) {
  let sent: string[] = [];
  let lastAt = 0;
  const add = (name: string) => {
    sent.push(name);
    if (!isRepeated(name)) {
      lastAt = Date.now();
    }
  };
  context.on('request', (request) => {
    const endpoint = endpointOf(request);
    if (endpoint) {
      add(endpoint);
    }
  });
  page.on('websocket', (socket) => {
    const { pathname } = new URL(socket.url());
    add(`connection to ${pathname}`);
    if (pathname.endsWith('/lobby')) {
      socket.on('framesent', ({ payload }) => {
        const { type } = codec.decode('schema.WSMessage', new Uint8Array(payload as Buffer));
        add(`message ${MessageType[type as 0]}`);
      });
    }
  });
  /** Waits until the app is quiet, and returns what it has sent since the last call. */
  return async (): Promise<string[]> => {
    lastAt = Date.now();
    while (Date.now() < lastAt + QUIET_MS) {
      await page.waitForTimeout(100);
    }
    const all = sent;
    sent = [];
    return all;
  };
}

async function main() {
  const environment = await openTestEnvironment(await build());
  await makeGamesShort(environment, 3);
  const mobile = '9000000095';
  const player = await environment.phone({ signedIn: mobile, knowsRules: true, path: '/icon.svg' });
  const endStep = record(player);

  await player.page.goto(new URL('/', player.page.url()).href);
  await player.see('All Battles');
  const start = await endStep();
  await player.press('Play for ₹10');
  await playToTheEnd(player);
  await player.press(AFTER_GAME);
  await player.see('All Battles');
  const game = await endStep();
  for (const tab of ['My Games', 'Referral', 'Earn Cash', 'Home']) {
    await player.press(tab);
    await endStep();
  }
  await leaveFor(environment, [player], HOUR_MS);
  const back = await endStep();
  await environment.control('clock', { move: 24 * HOUR_MS });
  await player.page.evaluate(moveDates(24 * HOUR_MS));
  await player.skipTime(24 * HOUR_MS);
  await player.page.waitForTimeout(NEW_DAY_MS);
  const steps = [start, game, back, await endStep()];
  await environment.close();

  const printRow = (name: string, cells: (string | number)[]) =>
    console.log(name.padEnd(70), ...cells.map((cell) => String(cell).padStart(6)));
  const printCounts = (names: string[]) => {
    for (const name of names) {
      printRow(
        name,
        steps.map((sent) => sent.filter((other) => other === name).length || ''),
      );
    }
  };
  const names = [...new Set(steps.flat())].sort();
  printRow('', ['start', 'game', 'return', 'midnight']);
  printCounts(names.filter((name) => !isRepeated(name)));
  printRow(
    'SUM of requests',
    steps.map((sent) => sent.filter((name) => /^[A-Z]+ /.test(name) && !isRepeated(name)).length),
  );
  console.log('Not in the sum, because they depend on the time:');
  printCounts(names.filter(isRepeated));
  process.exit();
}

void main();
