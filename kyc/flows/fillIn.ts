/**
 * Replaces a placeholder such as "${state}" in a configured text. Without a value, the text stays
 * unchanged.
 */
export const fillIn = (text: string, name: string, value: string | undefined): string =>
  value ? text.replace(`\${${name}}`, () => value) : text;
