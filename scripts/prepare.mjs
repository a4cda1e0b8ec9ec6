// Makes a fresh checkout ready: packages, and a browser for the walks. Needs nothing but Node.js.
import { spawn } from 'node:child_process';
import { createHash, randomBytes } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { delimiter, join, resolve } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/** The bundler asks nobody, reports nothing and leaves our settings alone. */
const QUIET_BUNDLER = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};
const ENDS = ['SIGINT', 'SIGTERM', 'SIGHUP', 'exit'];
/** How long a command may take to end by itself. */
const TIME_TO_END = 2000;
/** The end of each command that was started. */
const ends = new Set();

/**
 * Runs a command, by preference one of our packages; it ends with this process. Answers whether it
 * went well.
 * @param {Record<string, string>} env
 * @param {{ cwd?: string; hear?: (text: string) => void }} options `hear` gets what the command says,
 * which the terminal shows otherwise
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
  const stop = (end) => {
    isStopped = true;
    // Ctrl-C has reached the command as well, and a second signal would cut its own end short.
    if (end !== 'SIGINT') {
      child.kill();
    }
    // npm finishes what it installs unless it is told again.
    setInterval(() => child.kill(), TIME_TO_END);
  };
  for (const end of ENDS) {
    process.on(end, stop);
  }
  const ended = new Promise((answer) => {
    child.on('error', ({ message }) => {
      console.error(message);
      answer(false);
    });
    child.on('close', (code) => answer(code === 0));
  });
  ends.add(ended);
  const isDone = await ended;
  for (const end of ENDS) {
    process.off(end, stop);
  }
  if (isStopped) {
    await Promise.race([Promise.all(ends), wait(TIME_TO_END)]);
    process.exit(1);
  }
  return isDone;
}

/** A command without which there is no going on. What was wrong, it has said itself. */
export async function run(...command) {
  if (!(await attempt(...command))) {
    process.exit(1);
  }
}

/** One whose hundreds of lines are of interest only when it fails. */
export async function runQuietly(command, args, env, cwd) {
  const output = [];
  if (!(await attempt(command, args, env, { cwd, hear: (text) => output.push(text) }))) {
    console.error(output.join(''));
    process.exit(1);
  }
}

/** Whether somebody listens there. */
export const isHeard = (...address) =>
  new Promise((answer) => {
    const socket = connect(...address);
    socket.on('connect', () => {
      socket.destroy();
      answer(true);
    });
    // Too many wait already for one that was halted.
    socket.on('error', ({ code }) => answer(code === 'EAGAIN'));
  });

/** How the names begin under which the commands listen that change the same thing of this folder. */
function lockOf(subject) {
  const subjects = [process.getuid?.(), resolve(), subject].join(' ');
  return join(tmpdir(), `rara-${createHash('sha256').update(subjects).digest('hex').slice(0, 16)}`);
}

/** Answers the name under which this command listens, and what ends that; nothing where it can't. */
const listen = (lock) =>
  new Promise((answer) => {
    const id = randomBytes(4).toString('hex');
    const name = `${lock}-${id}`;
    const server = createServer();
    const stop = () => {
      server.close();
      rmSync(name, { force: true });
    };
    server.on('error', () => answer(undefined));
    server.listen(`${lock}.${id}`, () => {
      try {
        // The others find it only once it is heard.
        renameSync(`${lock}.${id}`, name);
        answer({ name, stop });
      } catch {
        // The folder's name is too long for a socket.
        server.close();
        answer(undefined);
      }
    });
  });

/** Whether another command listens. One that was killed no longer does, and its name never comes back. */
async function hasOthers(lock, own) {
  let names;
  try {
    names = readdirSync(tmpdir()).map((name) => join(tmpdir(), name));
  } catch {
    // The temporary folder can't be listed, so other commands can't be found: continue without a lock.
    return false;
  }
  for (const name of names.filter((each) => each.startsWith(`${lock}-`) && each !== own)) {
    if (await isHeard(name)) {
      return true;
    }
    rmSync(name, { force: true });
  }
  return false;
}

/**
 * Does what no two commands may do to the same subject at the same time. Each listens before it looks
 * for others: so of two that come together, one at least sees the other.
 */
export async function alone(subject, work) {
  const lock = lockOf(subject);
  let own = await listen(lock);
  for (let waits = 1; own && (await hasOthers(lock, own.name)); waits += 1) {
    own.stop();
    // Most have it only for a moment.
    if (waits === 5) {
      console.log(`Another command is at work on ${subject}; waiting for it…`);
    }
    // Who has met somebody at the door doesn't meet him again.
    await wait(250 + Math.random() * 500);
    own = await listen(lock);
  }
  try {
    return await work();
  } finally {
    // Where there can be no lock, it went without.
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
 * Whether what the lock file names lies in node_modules. npm's own list, which it writes last, tells
 * which of the packages for single systems are for this one.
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
  alone('node_modules', async () => {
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
  alone('Chromium', async () => {
    if (findBrowser()) {
      return;
    }
    if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
      console.log('Installing Chromium, which takes a minute…');
      if (await installChromium()) {
        return;
      }
    }
    console.error('This needs Chromium or Chrome on the PATH: install it, and start again.');
    process.exit(1);
  });

/**
 * Ends the command before anything starts on a port that somebody else listens on.
 * @param {Record<string, string>} ports by the setting that chooses another one
 */
export async function demandFreePorts(ports) {
  for (const [setting, port] of Object.entries(ports)) {
    if (await isHeard(Number(port), '127.0.0.1')) {
      console.error(`Port ${port} is taken; set ${setting} to another one.`);
      process.exit(1);
    }
  }
}
