/** Takes colours of the form rgba(0, 170, 47, 1); what isn't a text comes back as it is. */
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
