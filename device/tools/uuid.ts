/** A random version 4 id. It tells requests and messages apart; it guards nothing. */
export function uuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-Yxxx-xxxxxxxxxxxx'.replace(/[xY]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'Y' ? (digit % 4) + 8 : digit).toString(16);
  });
}
