import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Change } from '@app/utils/JsonUtils';
import { Resvg } from '@resvg/resvg-js';
import { zipSync } from 'fflate';
import sharp from 'sharp';
import { toMp3 } from '../mp3';
import { mix } from '../voices';
import { faces } from './faces';
import { CORNERS } from './flight';
import { emojiSounds } from './sounds';
import { readSvg } from './svgShapes';
import { throwFrom, throwNames } from './throws';

const ARCHIVE = join(__dirname, '../../public/app/emoji/assets.zip');
/** Loudness relative to the game's other sounds. */
const LOUDNESS = 0.7;
/** Width of preview images in pixels. The app shows them about 40 units wide, at 3 pixels or less. */
const PREVIEW_WIDTH = 132;
/** Fixed file date, so that the archive only changes if its files do. */
const FILE_DATE = new Date('2026-01-01T00:00:00');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Returns the changes from one document to another. Lists except `layers` change as a whole. */
function changesBetween(base: unknown, next: unknown, path: Change['path'] = []): Change[] {
  if (JSON.stringify(base) === JSON.stringify(next)) {
    return [];
  }
  const isSameList =
    Array.isArray(base) &&
    Array.isArray(next) &&
    base.length === next.length &&
    path.at(-1) === 'layers';
  const isSameRecord =
    isRecord(base) &&
    isRecord(next) &&
    !Array.isArray(base) &&
    Object.keys(base).join() === Object.keys(next).join();
  if (isRecord(base) && isRecord(next) && (isSameList || isSameRecord)) {
    return Object.keys(base).flatMap((key) =>
      changesBetween(base[key], next[key], [...path, isSameList ? Number(key) : key]),
    );
  }
  return [{ path, value: next }];
}

async function previewOf(name: string): Promise<Buffer> {
  const picture = new Resvg(readSvg(name), { fitTo: { mode: 'width', value: PREVIEW_WIDTH } });
  return sharp(picture.render().asPng()).webp({ quality: 88, effort: 6 }).toBuffer();
}

/**
 * Writes the archive that the app downloads: an animation, a preview image and a sound for each
 * emoji. A thrown emoji has one complete animation, from the lower left to the upper right player.
 * For each direction, a small file contains only the changes, which the app applies to that animation.
 */
export async function makeEmojiArchive(): Promise<void> {
  const files: Record<string, Uint8Array> = {};
  const addJson = (name: string, document: object) => {
    files[`${name}.json`] = Buffer.from(JSON.stringify(document));
  };
  for (const { name, document } of faces) {
    addJson(name, document);
  }
  for (const name of throwNames) {
    const defaultDocument = throwFrom(name, 3, 2);
    addJson(`${name}_default`, defaultDocument);
    for (const from of CORNERS) {
      for (const to of CORNERS.filter((place) => place !== from)) {
        addJson(
          `${name}_${from}_${to}`,
          changesBetween(defaultDocument, throwFrom(name, from, to)),
        );
      }
    }
  }
  for (const [name, voices] of Object.entries(emojiSounds)) {
    files[`${name}.mp3`] = await toMp3(mix(voices, LOUDNESS));
    files[`${name}.webp`] = await previewOf(name);
  }
  const archive = zipSync(files, { level: 9, mtime: FILE_DATE });
  mkdirSync(dirname(ARCHIVE), { recursive: true });
  writeFileSync(ARCHIVE, archive);
  process.stdout.write(`Emojis: ${Math.round(archive.length / 1024)} kB\n`);
}
