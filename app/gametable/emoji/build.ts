/*
 * Turns the local asset files into emojis. The files are grouped by the tag in their names, and
 * the first two letters of a tag choose the builder for its group. The builders run side by side
 * and put their results into the same two maps: finished emojis in one, throws between two places
 * in the other.
 */
import { SoundController } from '@app/assets/SoundController';
import { files } from '@device/files/files';
import type { AnimationDocument } from '@device/views/animationPlayer';
import { noop } from '@platform/core/store';
import { readAsset } from './assets/folder';
import { AssetType, type LocalAsset } from './assets/types';
import { EmojiUtils } from './EmojiUtils';
import { type Emoji, EmojiType } from './types';

/** A throw between two places, whose file is read when it is first thrown so. */
export interface Variant extends Emoji {
  /**
   * The file to read later, since a variant is stored without its animation.
   */
  asset: LocalAsset;
}

/** All that the app knows of the emojis; the lists keep the order in which they got ready. */
export interface Emojis {
  byId: Map<string, Emoji>;
  variants: Map<string, Variant>;
}

async function readAnimation({ uri }: LocalAsset): Promise<AnimationDocument> {
  return (await readAsset(uri, AssetType.Json)) as AnimationDocument;
}

async function previewOf(picture?: LocalAsset): Promise<Emoji['preview']> {
  return picture && { uri: await files.uriOf(picture.uri) };
}

/** A sound that can't be loaded is missed by nobody. */
function registerSound(sound: LocalAsset | undefined, name: string): void {
  // Nobody waits for the sound, so an emoji can be ready before it.
  if (sound) {
    files
      .uriOf(sound.uri)
      .then((address) => SoundController.getInstance().setCustomSound(address, name))
      .catch(noop);
  }
}

const firstOf = (group: readonly LocalAsset[], kind: number) =>
  group.find(({ type }) => type === kind);

async function buildSelfMoji(id: string, group: readonly LocalAsset[], { byId }: Emojis) {
  const animation = firstOf(group, AssetType.Json);
  const preview = await previewOf(firstOf(group, AssetType.Image));
  // Checked before the sound is registered, so an incomplete emoji leaves none behind.
  if (!animation || !preview) {
    throw new Error(`The emoji ${id} is not complete`);
  }
  registerSound(firstOf(group, AssetType.Sound), id);
  const json = await readAnimation(animation);
  byId.set(id, { id, type: EmojiType.SELF_MOJI, json, sound: id, preview });
}

async function buildSticker(id: string, group: readonly LocalAsset[], { byId }: Emojis) {
  const preview = await previewOf(firstOf(group, AssetType.Image));
  // A sticker without a picture is left out and doesn't fail the whole build.
  if (preview) {
    byId.set(id, { id, type: EmojiType.STICKER, preview });
  }
}

async function buildThrowable(tag: string, group: readonly LocalAsset[], emojis: Emojis) {
  // For the tag "tw_egg", the file named "tw_egg_default" is required. Its name is also the
  // emoji's id and the name of its sound.
  const id = `${tag}_default`;
  const documents = group.filter(({ type }) => type === AssetType.Json);
  const usual = documents.find(({ name }) => name === id);
  if (!usual) {
    throw new Error(`Could not find default Lottie ${tag}`);
  }
  registerSound(firstOf(group, AssetType.Sound), id);
  const preview = await previewOf(firstOf(group, AssetType.Image));
  // Shared with the variants, which therefore use the same sound and picture as the default.
  const emoji = { type: EmojiType.THROWABLE, sound: id, preview };
  emojis.byId.set(id, { id, json: await readAnimation(usual), ...emoji });
  for (const asset of documents.filter(({ name }) => !name.endsWith('default'))) {
    // The places are single digits at the end of the name: "tw_egg_1_3" gives 1 and 3. The
    // variant's id holds the mapped numbers, not those of the file, so a lookup must use mapped
    // ones too.
    const [from, to] = [asset.name.at(-3), asset.name.at(-1)].map((place) =>
      EmojiUtils.LSToLCMap(Number(place)),
    );
    const variantId = `${tag}_${from}_${to}`;
    emojis.variants.set(variantId, { id: variantId, ...emoji, asset });
  }
}

/** By the first two letters of all names; others are for somebody else. */
const BUILDERS: Readonly<Record<string, typeof buildSelfMoji | undefined>> = {
  sm: buildSelfMoji,
  st: buildSticker,
  tw: buildThrowable,
};

const NO_EMOJIS = ['meta.json', 'emoji_asset.zip'];

/** Fails as a whole when one emoji isn't complete. */
export async function buildEmojis(assets: readonly LocalAsset[]): Promise<Emojis> {
  const groups = new Map<string, LocalAsset[]>();
  for (const asset of assets.filter(({ fullName }) => !NO_EMOJIS.includes(fullName))) {
    const tag = EmojiUtils.getEmojiTagFromAssetName(asset.fullName);
    groups.set(tag, [...(groups.get(tag) ?? []), asset]);
  }
  // Filled by all builders at once. The order in byId is the order in which they finish, not that
  // of the files.
  const emojis: Emojis = { byId: new Map(), variants: new Map() };
  // A tag without a builder gives undefined, which Promise.all accepts as done.
  await Promise.all(
    [...groups].map(([tag, group]) => BUILDERS[tag.slice(0, 2)]?.(tag, group, emojis)),
  );
  // Reached, for example, if no tag has a known prefix. An empty result counts as a failure.
  if (emojis.byId.size === 0) {
    throw new Error('There are no emojis');
  }
  return emojis;
}
