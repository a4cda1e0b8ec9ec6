/** Expects a colour such as "rgba(0, 170, 47, 1)". Other types are returned unchanged. */
export function changeColorOpacity(color: string, opacity: number): string {
  if (typeof color !== 'string') {
    return color;
  }
  const [red, green, blue] = color
    .replace(/[^\d,.]/g, '')
    .split(',')
    .map((part) => Number.parseInt(part, 10));
  return `rgba(${red},${green},${blue},${opacity})`;
}
