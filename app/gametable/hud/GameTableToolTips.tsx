export function GameTableToolTips() {
  return null;
}
