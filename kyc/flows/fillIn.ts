/** Puts a value in the place that a text of the server's has for it, as in "Only ${name} may." */
export const fillIn = (text: string, name: string, value: string | undefined): string =>
  value ? text.replace(`\${${name}}`, () => value) : text;
