/** What a browser keeps for the page. A store that is full, damaged or forbidden reads as empty. */
export const pageStore = {
  get(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  getRecord<Value>(key: string, otherwise: Value): Value {
    try {
      return JSON.parse(localStorage.getItem(key) ?? '');
    } catch {
      return otherwise;
    }
  },

  set(key: string, text: string): void {
    try {
      localStorage.setItem(key, text);
    } catch {
      // The page works without it.
    }
  },
};
