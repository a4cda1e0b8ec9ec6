/**
 * Loads font files under the names that styles use. Resolves when text can be rendered with them. The
 * browser's own API reports this sooner than the module that phones use.
 */
export async function loadTypefaces(fonts: Readonly<Record<string, unknown>>): Promise<void> {
  const load = async ([name, url]: [string, unknown]) => {
    document.fonts.add(await new FontFace(name, `url(${url})`).load());
  };
  await Promise.all(Object.entries(fonts).map(load));
}
