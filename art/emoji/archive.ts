import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Change } from '@app/utils/JsonUtils';
import { Resvg } from '@resvg/resvg-js';
import { zipSync } from 'fflate';
import sharp from 'sharp';
import { toMp3 } from '../mp3';
import { mix } from '../voices';
import { faces } from './faces';
import { PLACES } from './flight';
import { emojiSounds } from './sounds';
import { textOf } from './svgShapes';
import { throwFrom, throwNames } from './throws';

const ARCHIVE = join(__dirname, '../../public/app/emoji/assets.zip');
/** Softer than the game itself. */
const LOUDNESS = 0.7;
/** Shown at 40 units, of up to three pixels each. */
const PREVIEW = 132;
/** The same files give the same archive. */
const ALWAYS = new Date('2026-01-01T00:00:00');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** What turns one document into another; lists of layers are compared one by one. */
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
  const picture = new Resvg(textOf(name), { fitTo: { mode: 'width', value: PREVIEW } });
  return sharp(picture.render().asPng()).webp({ quality: 88, effort: 6 }).toBuffer();
}

/**
 * What the app downloads: for each emoji its animation, picture and sound. Throws are drawn from
 * the lower left to the upper right; for every other way there is a file with what differs.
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
    const usual = throwFrom(name, 3, 2);
    addJson(`${name}_default`, usual);
    for (const from of PLACES) {
      for (const to of PLACES.filter((place) => place !== from)) {
        addJson(`${name}_${from}_${to}`, changesBetween(usual, throwFrom(name, from, to)));
      }
    }
  }
  for (const [name, voices] of Object.entries(emojiSounds)) {
    files[`${name}.mp3`] = await toMp3(mix(voices, LOUDNESS));
    files[`${name}.webp`] = await previewOf(name);
  }
  const archive = zipSync(files, { level: 9, mtime: ALWAYS });
  mkdirSync(dirname(ARCHIVE), { recursive: true });
  writeFileSync(ARCHIVE, archive);
  process.stdout.write(`Emojis: ${Math.round(archive.length / 1024)} kB\n`);
}
