import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subsetFont from 'subset-font';

/** By the name under which the app has each family: its package, and how the files there begin. */
const FAMILIES = {
  Poppins: { source: 'poppins', prefix: 'Poppins' },
  ClashGrotesk: { source: 'space-grotesk', prefix: 'SpaceGrotesk' },
};
const FOLDER = join(__dirname, '../app/assets/fonts');

const FACES = {
  Light: '300Light',
  Regular: '400Regular',
  Medium: '500Medium',
  SemiBold: '600SemiBold',
  Bold: '700Bold',
};

const lettersFrom = (first: number, last: number): string =>
  String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));

/** Latin letters, punctuation, the rupee, and signs that texts use. */
const LETTERS = `${lettersFrom(0x20, 0x24f)}${lettersFrom(0x2000, 0x206f)}₹€™←↑→↓−≤≥`;

/**
 * Nothing is drawn before the faces are there, so they come without their Indic letters, five sixths
 * of each file. What is written in those stands in the phone's own face.
 */
export async function makeFonts(): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  let bytes = 0;
  for (const [family, { source, prefix }] of Object.entries(FAMILIES)) {
    const folder = join(__dirname, '../node_modules/@expo-google-fonts', source);
    for (const [name, face] of Object.entries(FACES)) {
      const whole = readFileSync(join(folder, face, `${prefix}_${face}.ttf`));
      const file = await subsetFont(whole, LETTERS, { targetFormat: 'sfnt' });
      writeFileSync(join(FOLDER, `${family}-${name}.ttf`), file);
      bytes += file.length;
    }
    copyFileSync(join(folder, 'LICENSE_FONT'), join(FOLDER, `${family}-LICENSE.txt`));
  }
  process.stdout.write(`Fonts: ${Math.round(bytes / 1024)} kB\n`);
}
