const stored = new Map<string, string>();

// What the packager and the browser define for the app.
Object.assign(globalThis, {
  __DEV__: false,
  localStorage: {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => void stored.set(key, text),
  },
});
