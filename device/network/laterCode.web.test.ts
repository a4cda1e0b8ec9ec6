// Loads the module over a fake network and loader, and records the order in which files run. A
// failed fetch must leave nothing run, while `/Lobby`, absent from `helpings`, runs even without a
// line.
test('a screen runs only once all that it shares with others has come, and after a failure it is asked for again', async () => {
  const ran: string[] = [];
  let isLineUp = false;
  const fetchFile = async () => {
    if (!isLineUp) {
      throw new Error('No line');
    }
    return { body: undefined };
  };
  Object.assign(globalThis, {
    fetch: fetchFile,
    __loadBundleAsync: async (path: string) => void ran.push(path),
    __laterCode: { files: ['/shared-1', '/shared-2'], helpings: { '/Table': 2, '/Code': 0 } },
  });
  // The module wraps `__loadBundleAsync` while it loads, so the globals must be set first.
  require('./laterCode.web');
  const load = globalThis.__loadBundleAsync as (path: string) => Promise<void>;

  await expect(load('/Table')).rejects.toThrow('No line');
  expect(ran).toEqual([]);
  await load('/Lobby');
  isLineUp = true;
  await load('/Table');
  await load('/Code');
  expect(ran).toEqual(['/Lobby', '/shared-1', '/shared-2', '/Table', '/Code']);
});
