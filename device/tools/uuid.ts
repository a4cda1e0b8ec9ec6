/** Returns a random UUID (version 4). It can be guessed, so don't use it as a secret. */
export function uuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-Yxxx-xxxxxxxxxxxx'.replace(/[xY]/g, (placeholder) => {
    const digit = Math.floor(Math.random() * 16);
    return (placeholder === 'Y' ? (digit % 4) + 8 : digit).toString(16);
  });
}
