// Makes a fresh checkout ready: packages, and a browser for the walks. Needs nothing but Node.js.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { connect } from 'node:net';
import { delimiter, join } from 'node:path';

/** The bundler asks nobody, reports nothing and leaves our settings alone. */
export const QUIET_BUNDLER = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
};

export function run(command, args, env = {}, cwd = '.', stdio = 'inherit') {
  execFileSync(command, args, {
    cwd,
    stdio,
    env: { ...process.env, ...QUIET_BUNDLER, ...env },
  });
}

/** Whether what lies in node_modules is what the lock file names; npm keeps a list of its own. */
function packagesAreInstalled() {
  const installed = 'node_modules/.package-lock.json';
  if (!existsSync(installed)) {
    return false;
  }
  const wanted = JSON.parse(readFileSync('package-lock.json', 'utf8')).packages;
  const present = JSON.parse(readFileSync(installed, 'utf8')).packages;
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  );
}

export function installPackages() {
  if (packagesAreInstalled()) {
    return;
  }
  console.log('Installing packages, which takes a minute or two…');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
}

export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

export function installBrowser() {
  if (findBrowser()) {
    return;
  }
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium, which takes a minute…');
    try {
      run('apt-get', ['update', '-qq']);
      run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', 'chromium'], {
        DEBIAN_FRONTEND: 'noninteractive',
      });
      return;
    } catch {
      // Its own words stand above.
    }
  }
  console.error('This needs Chromium or Chrome on the PATH: install it, and start again.');
  process.exit(1);
}

/**
 * Ends the command before anything starts on a port that somebody else listens on.
 * @param {Record<string, string>} ports by the setting that chooses another one
 */
export async function demandFreePorts(ports) {
  for (const [setting, port] of Object.entries(ports)) {
    const isTaken = await new Promise((answer) => {
      const attempt = connect(Number(port), '127.0.0.1');
      attempt.on('connect', () => {
        attempt.destroy();
        answer(true);
      });
      attempt.on('error', () => answer(false));
    });
    if (isTaken) {
      console.error(`Port ${port} is taken; set ${setting} to another one.`);
      process.exit(1);
    }
  }
}
