// Makes a fresh checkout ready: packages, and a browser for the walks. Needs nothing but Node.js.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync } from 'node:fs';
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
  const stop = () => {
    isStopped = true;
    child.kill();
  };
  for (const end of ENDS) {
    process.on(end, stop);
  }
  const isDone = await new Promise((answer) => {
    child.on('error', ({ message }) => {
      console.error(message);
      answer(false);
    });
    child.on('close', (code) => answer(code === 0));
  });
  for (const end of ENDS) {
    process.off(end, stop);
  }
  if (isStopped) {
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
    socket.on('error', () => answer(false));
  });

/** Where a command listens while it changes something of this folder; one that was killed no longer does. */
function lockOf(subject) {
  const subjects = [process.getuid?.(), resolve(), subject].join(' ');
  return join(tmpdir(), `rara-${createHash('sha256').update(subjects).digest('hex').slice(0, 16)}`);
}

/** Answers what gives the lock back, or what went wrong. */
const take = (lock) =>
  new Promise((answer) => {
    const server = createServer();
    server.on('error', ({ code }) => answer({ code }));
    server.listen(lock, () => answer({ release: () => server.close() }));
  });

/** Does what no two commands may do to the same subject at the same time. */
export async function alone(subject, work) {
  const lock = lockOf(subject);
  let taken = await take(lock);
  let waits = 0;
  while (taken.code === 'EADDRINUSE') {
    if (await isHeard(lock)) {
      waits += 1;
      // Most have it only for a moment.
      if (waits === 5) {
        console.log(`Another command is at work on ${subject}; waiting for it…`);
      }
      await wait(500);
    } else {
      rmSync(lock, { force: true });
    }
    taken = await take(lock);
  }
  try {
    return await work();
  } finally {
    // Where there can be no lock, it went without.
    taken.release?.();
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
