export function GameTableTips() {
  return null;
}
