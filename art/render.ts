/**
 * Generates the app's images, animations, fonts, sounds and emojis from the code in this folder
 * (`npm run art`). `npm run art -- kyc` generates only the images and animations in folders whose
 * path starts with "kyc".
 *
 * `pictures/all.ts` lists the image folders and their files. Other files in these folders are deleted.
 */

import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';
import { makeAnimations } from './animations/all';
import { makeEmojiArchive } from './emoji/archive';
import { makeFonts } from './fonts';
import { folders } from './pictures/all';
import { toPng } from './png';
import { makeSounds } from './sounds';
import { type Drawing, drawing, group, lettering, rect } from './svg';

const root = join(__dirname, '..');
const CONTACT_SHEETS = '/tmp/art-sheets';

async function write(folder: string, name: string, picture: Drawing): Promise<number> {
  const options = picture.lossy ? { quality: 80, alphaQuality: 80 } : { lossless: true };
  const image = sharp(toPng(picture, picture.scale));
  const kind = picture.png ? 'png' : 'webp';
  const file = await (picture.png
    ? image.png({ compressionLevel: 9 })
    : image.webp({ ...options, effort: 6 })
  ).toBuffer();
  writeFileSync(join(root, folder, `${name}.${kind}`), file);
  return file.length;
}

/** Renders all images of a folder side by side, for a quick look at the result. */
function contactSheet(pictures: Readonly<Record<string, Drawing>>): Buffer {
  const BOX = 84;
  const COLUMNS = 10;
  const names = Object.entries(pictures);
  const height = Math.ceil(names.length / COLUMNS) * (BOX + 14);
  const boxes = names.map(([name, picture], index) => {
    const x = (index % COLUMNS) * BOX;
    const y = Math.floor(index / COLUMNS) * (BOX + 14);
    const size = Math.min((BOX - 10) / picture.width, (BOX - 10) / picture.height, 2.4);
    const left = x + (BOX - picture.width * size) / 2;
    const top = y + (BOX - picture.height * size) / 2;
    return (
      group(`translate(${left} ${top}) scale(${size})`, picture.body) +
      lettering(name, { x: x + BOX / 2, y: y + BOX + 6, size: 6, weight: 600, fill: '#C1A4EC' })
    );
  });
  const width = BOX * COLUMNS;
  return toPng(drawing(width, height, rect(0, 0, width, height, 0, '#24143C'), ...boxes), 2);
}

const pathPrefix = process.argv[2] ?? '';

async function drawPictures() {
  mkdirSync(CONTACT_SHEETS, { recursive: true });
  let bytes = 0;
  for (const [folder, pictures] of Object.entries(folders)) {
    if (!folder.startsWith(pathPrefix)) {
      continue;
    }
    mkdirSync(join(root, folder), { recursive: true });
    const sizes = await Promise.all(
      Object.entries(pictures).map(([name, picture]) => write(folder, name, picture)),
    );
    bytes += sizes.reduce((sum, size) => sum + size, 0);
    for (const file of readdirSync(join(root, folder))) {
      if (!(parse(file).name in pictures)) {
        rmSync(join(root, folder, file));
      }
    }
    writeFileSync(
      join(CONTACT_SHEETS, `${folder.replaceAll('/', '-')}.png`),
      contactSheet(pictures),
    );
  }
  process.stdout.write(
    `Pictures: ${Math.round(bytes / 1024)} kB; contact sheets in ${CONTACT_SHEETS}\n`,
  );
}

async function main() {
  await drawPictures();
  await makeAnimations(pathPrefix);
  if (!pathPrefix) {
    await makeFonts();
    await makeSounds();
    await makeEmojiArchive();
  }
}

main().catch((error: unknown) => {
  process.stderr.write(`${String(error instanceof Error ? error.stack : error)}\n`);
  process.exitCode = 1;
});
