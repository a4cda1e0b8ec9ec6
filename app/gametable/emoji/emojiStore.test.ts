/*
 * Tests how the emojis are loaded and how throws are animated, using the real archive. A mock
 * download writes that archive to an in-memory file system. The tests share the store and the
 * loaded emojis, so their order matters: the first leaves an error behind, the second recovers
 * from it, and the later ones work with the emojis loaded by then.
 */
import { readFileSync } from 'node:fs';
import { rootStore } from '@app/store/rootStore';
import { JsUtils } from '@app/utils/JsUtils';
import { fetchFile } from '@device/files/fetchFile';
import { files } from '@device/files/files';
import { DataState } from '@platform/core/sentinels';
import { render, waitFor } from '@testing-library/react-native';
import { createElement } from 'react';
import { Provider } from 'react-redux';
import { EmojiUtils } from './EmojiUtils';
import { ChatAnimations, fetchAndInitializeEmojis, getEmoji } from './emojiStore';
import { GameEmoji } from './GameEmoji';
import { EmojiType } from './types';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@device/files/fetchFile', () => ({ fetchFile: jest.fn() }));
// Jest runs this factory before the imports, so it has to require the memory file system itself.
jest.mock('@device/files/files', () => {
  const { memoryFiles } = jest.requireActual('./assets/memoryFiles');
  return { files: memoryFiles() };
});

/** The archive that the app downloads. */
const archive = readFileSync('public/app/emoji/assets.zip');
const fetchMock = fetchFile as jest.Mock;
const FOLDER = `${files.documents}/emoji_1`;
/**
 * A function, so that each call reads the store's current value.
 */
const state = () => rootStore.getState().assetStore.EMOJI;

beforeEach(() => {
  // The reset also drops the rejection set by the first test and the calls counted so far.
  fetchMock.mockReset().mockImplementation(async (_: string, path: string) => {
    await files.write(path, new Uint8Array(archive));
    return 200;
  });
});

test('after a failed download there are no emojis', async () => {
  jest.spyOn(JsUtils, 'sleep').mockResolvedValue();
  fetchMock.mockRejectedValue(new Error('offline'));
  await fetchAndInitializeEmojis();
  expect(state()).toBe(DataState.Error);
  // The failed load never replaced the empty map, so there is nothing to find.
  expect(await getEmoji({ id: 'sm_happy', type: EmojiType.SELF_MOJI })).toBeUndefined();
});

test('a table that opens after a failed download loads the emojis', async () => {
  render(createElement(GameEmoji), {
    wrapper: ({ children }) => createElement(Provider, { store: rootStore, children }),
  });
  await waitFor(() => expect(EmojiUtils.areAssetsDownloaded()).toBe(true), { timeout: 10_000 });
});

test('the archive has 12 emojis, and 8 throwables with an animation for each direction', async () => {
  await fetchAndInitializeEmojis();
  // The previous test has loaded the emojis, so the call returns before any download.
  expect(fetchMock).not.toHaveBeenCalled();
  expect(ChatAnimations.SelfMojis).toHaveLength(12);
  expect(ChatAnimations.ThrowableEmojis).toHaveLength(8);
  for (const { id, type, json, preview } of [...ChatAnimations.SelfMojis]) {
    expect({ id, type, preview }).toEqual({
      id,
      type,
      preview: { uri: `file://${FOLDER}/${id}.webp` },
    });
    expect(EmojiUtils.getEmojiDuration({ json })).toBeGreaterThan(1000);
  }
  for (const emoji of ChatAnimations.ThrowableEmojis) {
    const animations = new Set<string>();
    for (const from of [1, 2, 3, 4]) {
      // Four senders with three other quadrants each make 12 throws.
      for (const to of [1, 2, 3, 4].filter((quadrant) => quadrant !== from)) {
        const thrown = await getEmoji(emoji, from, to);
        expect(EmojiUtils.getEmojiDuration(thrown)).toBe(1500);
        animations.add(JSON.stringify(thrown?.json?.layers));
      }
    }
    // The set drops equal layers, so 12 entries mean that no two directions look alike.
    expect(animations.size).toBe(12);
  }
});

test('the animation of a throw is built once and saved, and is missing for an unknown throw', async () => {
  const egg = { id: 'tw_egg_default', type: EmojiType.THROWABLE };
  const thrown = await getEmoji(egg, 1, 3);
  // `toBe` requires the same object, not just an equal one: it comes from the map of built emojis.
  expect(await getEmoji(egg, 1, 3)).toBe(thrown);
  // The archive counts the corners row by row: bottom left is 3, top right is 2.
  const stored = JSON.parse(await files.readText(`${FOLDER}/tw_egg_3_2.json`));
  expect(stored).toMatchObject({ customMeta: { isSynced: true }, op: 90 });
  expect(await getEmoji(egg, 1)).toMatchObject({ id: 'tw_egg_default' });
  // No variant exists from a quadrant to itself.
  expect(await getEmoji(egg, 1, 1)).toBeUndefined();
  expect(
    await getEmoji({ id: 'tw_moon_default', type: EmojiType.THROWABLE }, 1, 3),
  ).toBeUndefined();
});

test('the emojis are downloaded again if a file on the phone is damaged', async () => {
  // Cut-off JSON makes building fail, so the version is forgotten and the second try downloads.
  // `force` is needed because the emojis count as loaded.
  await files.write(`${FOLDER}/sm_happy.json`, '{"half":');
  await fetchAndInitializeEmojis(true);
  expect(fetchMock).toHaveBeenCalledTimes(1);
  expect(ChatAnimations.SelfMojis).toHaveLength(12);
});

test.each([
  ['tw_cannon_default.json', 'tw_cannon'],
  ['tw_cannon_1_3.json', 'tw_cannon'],
  ['tw_cannon.mp3', 'tw_cannon'],
  ['sm_happy.json', 'sm_happy'],
])('the file %s belongs to the emoji %s', (fileName, tag) => {
  // The direction, `_default` and the extension are dropped, but the underscore in `sm_happy`
  // stays.
  expect(EmojiUtils.getEmojiTagFromAssetName(fileName)).toBe(tag);
});
