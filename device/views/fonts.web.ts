/** The browser itself tells when a face is there, sooner than the module that phones use. */
export async function loadTypefaces(faces: Readonly<Record<string, unknown>>): Promise<void> {
  const load = async ([name, address]: [string, unknown]) => {
    document.fonts.add(await new FontFace(name, `url(${address})`).load());
  };
  await Promise.all(Object.entries(faces).map(load));
}
