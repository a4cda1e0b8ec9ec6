/** Written into the page by the build. */
declare const __laterCode: { later: string; firstScreens: string[] } | undefined;

declare global {
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

// The first screens do without most of what the others share: it comes with the first of those.
const load = globalThis.__loadBundleAsync;
if (load && typeof __laterCode !== 'undefined') {
  const { later, firstScreens } = __laterCode;
  globalThis.__loadBundleAsync = async (path) => {
    await Promise.all([load(path), firstScreens.includes(path) || load(later)]);
  };
}

export {};
