import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { type Drawing, toSvg } from './svg';

const fontFiles = [
  '400Regular/Poppins_400Regular',
  '600SemiBold/Poppins_600SemiBold',
  '700Bold/Poppins_700Bold',
  '800ExtraBold/Poppins_800ExtraBold',
].map((name) => join(__dirname, `../node_modules/@expo-google-fonts/poppins/${name}.ttf`));

// Phones show up to three pixels a unit.
const SCALE = 3;

const font = { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Poppins' };

/** The drawing as a PNG file. */
export function toPng(picture: Drawing, scale = SCALE): Buffer {
  const renderer = new Resvg(toSvg(picture), {
    fitTo: { mode: 'width', value: Math.round(picture.width * scale) },
    font,
  });
  return renderer.render().asPng();
}

/** The outlines of a drawing's letters, for places that have no fonts. */
export function outlinesOf(picture: Drawing): string {
  const flat = new Resvg(toSvg(picture), { font }).toString();
  return [...flat.matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join('');
}
