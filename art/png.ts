import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { type Drawing, toSvg } from './svg';

const fontFiles = [
  '400Regular/Poppins_400Regular',
  '600SemiBold/Poppins_600SemiBold',
  '700Bold/Poppins_700Bold',
  '800ExtraBold/Poppins_800ExtraBold',
].map((name) => join(__dirname, `../node_modules/@expo-google-fonts/poppins/${name}.ttf`));

// Most phones show at most 3 pixels per unit.
const PIXELS_PER_UNIT = 3;

const font = { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Poppins' };

/** Renders a drawing as a PNG file. `scale` is the number of pixels per unit. */
export function toPng(picture: Drawing, scale = PIXELS_PER_UNIT): Buffer {
  const renderer = new Resvg(toSvg(picture), {
    fitTo: { mode: 'width', value: Math.round(picture.width * scale) },
    font,
  });
  return renderer.render().asPng();
}

/**
 * Returns the outlines of all shapes and letters of a drawing as one SVG path. Animations contain
 * text in this form, because it needs no font.
 */
export function outlinesOf(picture: Drawing): string {
  const flat = new Resvg(toSvg(picture), { font }).toString();
  return [...flat.matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join('');
}
