/** Written into the page by the build: what screens share, and how many of those files each needs. */
declare const __laterCode: { files: string[]; helpings: Record<string, number> } | undefined;

declare global {
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

/** Milliseconds without a byte, after which a file is asked for anew: a lost line may never tell. */
const LONGEST_SILENCE = 15_000;

/** Brings a file into the browser's store, out of which it then runs. */
async function fetchAhead(path: string): Promise<void> {
  const silence = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listen = () => {
    clearTimeout(timer);
    timer = setTimeout(() => silence.abort(), LONGEST_SILENCE);
  };
  try {
    listen();
    // What the player has pressed goes first.
    const reply = await fetch(path, { signal: silence.signal, priority: 'low' });
    const reader = reply.body?.getReader();
    while (reader && !(await reader.read()).done) {
      listen();
    }
  } finally {
    clearTimeout(timer);
  }
}

const load = globalThis.__loadBundleAsync;
if (load && typeof __laterCode !== 'undefined') {
  const { files, helpings } = __laterCode;
  /** What has come or is on its way. */
  const coming = new Map<string, Promise<void>>();
  const bring = (path: string): Promise<void> => {
    const known = coming.get(path);
    if (known) {
      return known;
    }
    const shared = files.slice(0, helpings[path] ?? 0).map(bring);
    // A screen that has run is opened, whatever it lacks: its share must be there before.
    const file = Promise.all([fetchAhead(path), ...shared]).then(() => load(path));
    coming.set(path, file);
    file.catch(() => coming.delete(path));
    return file;
  };
  // The first screens need nothing more, and no detour.
  globalThis.__loadBundleAsync = (path) => (path in helpings ? bring(path) : load(path));
}

export {};
