export function GameEmoji() {
  return null;
}
