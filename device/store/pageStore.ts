/**
 * Access to the browser's localStorage that never throws: values that can't be read count as missing.
 */
export const pageStore = {
  get(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  getRecord<Value>(key: string, defaultValue: Value): Value {
    try {
      return JSON.parse(localStorage.getItem(key) ?? '');
    } catch {
      return defaultValue;
    }
  },

  set(key: string, text: string): void {
    try {
      localStorage.setItem(key, text);
    } catch {
      // The storage is full or forbidden. The page works without the saved value.
    }
  },
};
