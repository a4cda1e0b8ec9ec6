import { SoundController } from '@app/assets/SoundController';
import { files } from '@device/files/files';
import type { AnimationDocument } from '@device/views/animationPlayer';
import { noop } from '@platform/core/store';
import { readAsset } from './assets/folder';
import { AssetType, type LocalAsset } from './assets/types';
import { EmojiUtils } from './EmojiUtils';
import { type Emoji, EmojiType } from './types';

/**
 * A throwable emoji's animation for one direction, for example from the bottom left to the top
 * right. Its file is only read when the emoji is first thrown in this direction.
 */
export interface Variant extends Emoji {
  asset: LocalAsset;
}

export interface Emojis {
  /** In the order in which they were loaded. */
  byId: Map<string, Emoji>;
  variants: Map<string, Variant>;
}

async function readAnimation({ uri }: LocalAsset): Promise<AnimationDocument> {
  return (await readAsset(uri, AssetType.Json)) as AnimationDocument;
}

async function previewOf(picture?: LocalAsset): Promise<Emoji['preview']> {
  return picture && { uri: await files.uriOf(picture.uri) };
}

/** Ignores errors, because the emoji also works without its sound. */
function registerSound(sound: LocalAsset | undefined, name: string): void {
  if (sound) {
    files
      .uriOf(sound.uri)
      .then((uri) => SoundController.getInstance().setCustomSound(uri, name))
      .catch(noop);
  }
}

const firstOf = (group: readonly LocalAsset[], kind: number) =>
  group.find(({ type }) => type === kind);

async function buildSelfMoji(id: string, group: readonly LocalAsset[], { byId }: Emojis) {
  const animation = firstOf(group, AssetType.Json);
  const preview = await previewOf(firstOf(group, AssetType.Image));
  if (!animation || !preview) {
    throw new Error(`The emoji ${id} is not complete`);
  }
  registerSound(firstOf(group, AssetType.Sound), id);
  const json = await readAnimation(animation);
  byId.set(id, { id, type: EmojiType.SELF_MOJI, json, sound: id, preview });
}

async function buildSticker(id: string, group: readonly LocalAsset[], { byId }: Emojis) {
  const preview = await previewOf(firstOf(group, AssetType.Image));
  if (preview) {
    byId.set(id, { id, type: EmojiType.STICKER, preview });
  }
}

async function buildThrowable(tag: string, group: readonly LocalAsset[], emojis: Emojis) {
  const id = `${tag}_default`;
  const animations = group.filter(({ type }) => type === AssetType.Json);
  const defaultAnimation = animations.find(({ name }) => name === id);
  if (!defaultAnimation) {
    throw new Error(`Could not find default Lottie ${tag}`);
  }
  registerSound(firstOf(group, AssetType.Sound), id);
  const preview = await previewOf(firstOf(group, AssetType.Image));
  const emoji = { type: EmojiType.THROWABLE, sound: id, preview };
  emojis.byId.set(id, { id, json: await readAnimation(defaultAnimation), ...emoji });
  for (const asset of animations.filter(({ name }) => !name.endsWith('default'))) {
    const [from, to] = [asset.name.at(-3), asset.name.at(-1)].map((corner) =>
      EmojiUtils.LSToLCMap(Number(corner)),
    );
    const variantId = `${tag}_${from}_${to}`;
    emojis.variants.set(variantId, { id: variantId, ...emoji, asset });
  }
}

/** By the first two letters of the file names. Other files are ignored. */
const BUILDERS: Readonly<Record<string, typeof buildSelfMoji | undefined>> = {
  sm: buildSelfMoji,
  st: buildSticker,
  tw: buildThrowable,
};

const IGNORED_FILES = ['meta.json', 'emoji_asset.zip'];

/**
 * Creates the emojis from their files. Leaves out incomplete stickers, but rejects if any other
 * emoji is incomplete. The names tell what a file is for:
 *
 * - "sm_happy.…": an emoji that is shown at the sender's card; "st_…": a sticker.
 * - "tw_egg_default.json": the complete animation of a throwable emoji.
 * - "tw_egg_1_3.json": the changes to that animation for a throw from corner 1 to corner 3.
 */
export async function buildEmojis(assets: readonly LocalAsset[]): Promise<Emojis> {
  const groups = new Map<string, LocalAsset[]>();
  for (const asset of assets.filter(({ fullName }) => !IGNORED_FILES.includes(fullName))) {
    const tag = EmojiUtils.getEmojiTagFromAssetName(asset.fullName);
    groups.set(tag, [...(groups.get(tag) ?? []), asset]);
  }
  const emojis: Emojis = { byId: new Map(), variants: new Map() };
  await Promise.all(
    [...groups].map(([tag, group]) => BUILDERS[tag.slice(0, 2)]?.(tag, group, emojis)),
  );
  if (emojis.byId.size === 0) {
    throw new Error('There are no emojis');
  }
  return emojis;
}
