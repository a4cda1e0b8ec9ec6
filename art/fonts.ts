import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

/** Font families by their names in the app. `source` is the package that contains the files. */
const FAMILIES = {
  Poppins: { source: 'poppins', prefix: 'Poppins' },
  ClashGrotesk: { source: 'space-grotesk', prefix: 'SpaceGrotesk' },
};
const FOLDER = join(__dirname, '../app/assets/fonts');

const WEIGHTS = {
  Light: '300Light',
  Regular: '400Regular',
  Medium: '500Medium',
  SemiBold: '600SemiBold',
  Bold: '700Bold',
};

const lettersFrom = (first: number, last: number): string =>
  String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));

/** Latin letters, punctuation, and the symbols that the app's texts contain. */
const LETTERS = `${lettersFrom(0x20, 0x24f)}${lettersFrom(0x2000, 0x206f)}₹€™←↑→↓−≤≥`;

/**
 * Writes the fonts without their Indic letters, which are five sixths of each Poppins file. The app
 * waits for its fonts before it shows the first screen, so they have to be small. The phone's own
 * font shows Indic text.
 */
export async function makeFonts(): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  let bytes = 0;
  for (const [family, { source, prefix }] of Object.entries(FAMILIES)) {
    const folder = join(__dirname, '../node_modules/@expo-google-fonts', source);
    for (const [name, weight] of Object.entries(WEIGHTS)) {
      const whole = readFileSync(join(folder, weight, `${prefix}_${weight}.ttf`));
      const file = await subsetFont(whole, LETTERS, { targetFormat: 'sfnt' });
      writeFileSync(join(FOLDER, `${family}-${name}.ttf`), file);
      bytes += file.length;
    }
    copyFileSync(join(folder, 'LICENSE_FONT'), join(FOLDER, `${family}-LICENSE.txt`));
  }
  process.stdout.write(`Fonts: ${Math.round(bytes / 1024)} kB\n`);
}
