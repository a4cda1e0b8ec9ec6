export function EndGameHighlight(_props: object) {
  return null;
}
