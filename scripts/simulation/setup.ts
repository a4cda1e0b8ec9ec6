const stored = new Map<string, string>();

// Globals that the app's code for browsers expects.
Object.assign(globalThis, {
  __DEV__: false,
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => void stored.set(key, text),
  },
});
