/**
 * Shared by the commands in `package.json`: installs npm packages and a browser, runs other
 * programs, and locks what only one command at a time may change. Uses only Node.js itself, because
 * it also runs before the packages are installed.
 *
 * How the lock (`withLock`) works:
 * - Each command that needs a lock listens on a Unix socket in the system's temporary folder. The
 *   name of the socket contains a hash of user, project folder and locked subject.
 * - Then the command looks for other sockets of the same lock. If none accepts a connection, it has
 *   the lock. Otherwise it closes its own socket, and tries again after 250 to 750 ms.
 * - So two commands can never both get the lock. The random delay keeps them from colliding again.
 * - When a command is killed, its socket refuses connections. The next command deletes the socket
 *   file.
 * - If the socket can't be created, or the folder can't be read, the command works without a lock.
 */
import { spawn } from 'node:child_process';
import { createHash, randomBytes } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { delimiter, join, resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/**
 * Keeps Expo's commands from checking for updates, sending telemetry and editing `tsconfig.json`.
 */
const QUIET_BUNDLER = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};
const EXIT_EVENTS = ['SIGINT', 'SIGTERM', 'SIGHUP', 'exit'];
/** How long a program may take to stop after a signal. */
const STOP_TIMEOUT_MS = 2000;
/** One promise for each program that was started. It resolves when the program has ended. */
const endings = new Set();

/**
 * Runs a program, and returns whether it succeeded. Looks for the program in `node_modules/.bin`
 * before the `PATH`. The program is stopped when this process ends.
 * @param {Record<string, string>} env
 * @param {{ cwd?: string; hear?: (text: string) => void }} options `hear` receives the output,
 * which is printed otherwise
 */
export async function attempt(command, args, env = {}, { cwd, hear } = {}) {
  const PATH = resolve('node_modules/.bin') + delimiter + process.env.PATH;
  const child = spawn(command, args, {
    cwd,
    stdio: hear ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    env: { ...process.env, PATH, ...QUIET_BUNDLER, ...env },
  });
  child.stdout?.setEncoding('utf8').on('data', hear);
  child.stderr?.setEncoding('utf8').on('data', hear);
  let isStopped = false;
  const stop = (event) => {
    isStopped = true;
    // Ctrl-C also reaches the program itself. A second signal would interrupt its cleanup.
    if (event !== 'SIGINT') {
      child.kill();
    }
    // npm only stops an installation at the second signal.
    setInterval(() => child.kill(), STOP_TIMEOUT_MS);
  };
  for (const event of EXIT_EVENTS) {
    process.on(event, stop);
  }
  const ending = new Promise((done) => {
    child.on('error', ({ message }) => {
      console.error(message);
      done(false);
    });
    child.on('close', (code) => done(code === 0));
  });
  endings.add(ending);
  const hasSucceeded = await ending;
  for (const event of EXIT_EVENTS) {
    process.off(event, stop);
  }
  if (isStopped) {
    await Promise.race([Promise.all(endings), wait(STOP_TIMEOUT_MS)]);
    process.exit(1);
  }
  return hasSucceeded;
}

/** Runs a program, and exits if it fails. The program has already printed the reason. */
export async function run(...command) {
  if (!(await attempt(...command))) {
    process.exit(1);
  }
}

/** Like `run`, but prints the program's output only if it fails. */
export async function runQuietly(command, args, env, cwd) {
  const output = [];
  if (!(await attempt(command, args, env, { cwd, hear: (text) => output.push(text) }))) {
    console.error(output.join(''));
    process.exit(1);
  }
}

/** Returns whether a server accepts connections at this port and host, or at this Unix socket. */
export const isListening = (...address) =>
  new Promise((done) => {
    const socket = connect(...address);
    socket.on('connect', () => {
      socket.destroy();
      done(true);
    });
    // EAGAIN: the queue of connections is full, so the socket belongs to a process that is
    // suspended.
    socket.on('error', ({ code }) => done(code === 'EAGAIN'));
  });

/** Returns the path with which the names of all sockets of a lock begin. */
function lockOf(subject) {
  const key = [process.getuid?.(), resolve(), subject].join(' ');
  return join(tmpdir(), `rara-${createHash('sha256').update(key).digest('hex').slice(0, 16)}`);
}

/**
 * Opens this command's socket for a lock. Returns its name and a function that closes it, or
 * undefined if the socket can't be created.
 */
const listen = (lock) =>
  new Promise((done) => {
    const id = randomBytes(4).toString('hex');
    const name = `${lock}-${id}`;
    const server = createServer();
    const stop = () => {
      server.close();
      rmSync(name, { force: true });
    };
    server.on('error', () => done(undefined));
    server.listen(`${lock}.${id}`, () => {
      try {
        // Other commands look for this name. The socket gets it only now that it accepts
        // connections.
        renameSync(`${lock}.${id}`, name);
        done({ name, stop });
      } catch {
        // The name was cut off, because the path of the temporary folder is too long for a socket.
        server.close();
        done(undefined);
      }
    });
  });

/**
 * Returns whether another command has this lock or tries to get it. Deletes sockets of killed
 * commands.
 */
async function hasOthers(lock, own) {
  let names;
  try {
    names = readdirSync(tmpdir()).map((name) => join(tmpdir(), name));
  } catch {
    // The temporary folder can't be listed, so other commands can't be found: continue without a
    // lock.
    return false;
  }
  for (const name of names.filter((each) => each.startsWith(`${lock}-`) && each !== own)) {
    if (await isListening(name)) {
      return true;
    }
    rmSync(name, { force: true });
  }
  return false;
}

/**
 * Runs `work` while no other command of this project folder works on the same subject. The top of
 * this file describes the lock.
 */
export async function withLock(subject, work) {
  const lock = lockOf(subject);
  let own = await listen(lock);
  for (let waits = 1; own && (await hasOthers(lock, own.name)); waits += 1) {
    own.stop();
    // Most locks are held only briefly, so the first attempts print nothing.
    if (waits === 5) {
      console.log(`Another command is working on ${subject}. Waiting for it to finish…`);
    }
    // Random, so that two waiting commands don't collide again.
    await wait(250 + Math.random() * 500);
    own = await listen(lock);
  }
  try {
    return await work();
  } finally {
    // Undefined if no socket could be created.
    own?.stop();
  }
}

function read(path) {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch {
    return undefined;
  }
}

/**
 * Returns whether node_modules contains the packages of `package-lock.json` in the right versions.
 * npm doesn't install optional packages for other systems. Its list of the installed packages,
 * which it writes last, shows which ones it has left out.
 */
function packagesAreInstalled() {
  const present = read('node_modules/.package-lock.json')?.packages;
  const wanted = Object.entries(read('package-lock.json').packages).filter(
    ([path, { optional }]) => path && !(optional && present?.[path] === undefined),
  );
  return (
    present !== undefined &&
    wanted.every(([path, { version }]) => read(join(path, 'package.json'))?.version === version)
  );
}

export const installPackages = () =>
  withLock('node_modules', async () => {
    if (!packagesAreInstalled()) {
      console.log('Installing packages, which takes a minute or two…');
      await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
    }
  });

export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

const installChromium = async () =>
  (await attempt('apt-get', ['update', '-qq'])) &&
  (await attempt('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
    DEBIAN_FRONTEND: 'noninteractive',
  }));

export const installBrowser = () =>
  withLock('Chromium', async () => {
    if (findBrowser()) {
      return;
    }
    if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
      console.log('Installing Chromium, which takes a minute…');
      if (await installChromium()) {
        return;
      }
    }
    console.error('Chromium or Chrome is not on the PATH. Install it, and run the command again.');
    process.exit(1);
  });

/**
 * Exits with a message if another program listens on one of the ports.
 * @param {Record<string, string>} ports port numbers, by the environment variables that change them
 */
export async function exitIfPortIsTaken(ports) {
  for (const [setting, port] of Object.entries(ports)) {
    if (await isListening(Number(port), '127.0.0.1')) {
      console.error(`Port ${port} is taken; set ${setting} to another one.`);
      process.exit(1);
    }
  }
}
