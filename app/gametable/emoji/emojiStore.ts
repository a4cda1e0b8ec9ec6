import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import { ASSET_STORE_ACTIONS, type AssetStoreState } from '@app/store/slices/assetStore';
import { type Change, JsonUtils } from '@app/utils/JsonUtils';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import type { AnimationDocument } from '@device/views/animationPlayer';
import { DataState } from '@platform/core/sentinels';
import { noop, sendAction } from '@platform/core/store';
import { MixpanelEvents } from '../events';
import { LOGS_TYPE } from '../vocabulary';
import { readAsset, writeAsset } from './assets/folder';
import { forgetVersion, updateAndGetAssets } from './assets/sync';
import { AssetType } from './assets/types';
import { buildEmojis, type Emojis, type Variant } from './buildEmojis';
import { EmojiUtils } from './EmojiUtils';
import { type Emoji, type EmojiKey, EmojiType } from './types';

let emojis: Emojis = { byId: new Map(), variants: new Map() };

const ofType = (wanted: number) =>
  [...emojis.byId.values()].filter(
    ({ type, id }) =>
      type === wanted && (wanted !== EmojiType.THROWABLE || id.endsWith('_default')),
  );

/** The emojis that a player can choose from, by type. */
export const ChatAnimations = {
  get SelfMojis() {
    return ofType(EmojiType.SELF_MOJI);
  },
  get ThrowableEmojis() {
    return ofType(EmojiType.THROWABLE);
  },
  get Stickers() {
    return ofType(EmojiType.STICKER);
  },
};

function publish(EMOJI: AssetStoreState['EMOJI']): void {
  sendAction(ASSET_STORE_ACTIONS.UPDATE_ASSET_STORE, { EMOJI });
}

async function fetchEmojis(isLastTry = false): Promise<Emojis> {
  const view = ConfigUtils.getEmojiAssetVIew();
  const { assets } = await updateAndGetAssets(view);
  if (!assets) {
    throw new Error('Assets could not be downloaded');
  }
  try {
    return await buildEmojis(assets);
  } catch (error) {
    // The files on the phone are unusable: download them again, now or at the next start.
    await forgetVersion(view);
    if (isLastTry) {
      throw error;
    }
    return fetchEmojis(true);
  }
}

/** Loads the emojis, unless they are already loaded or loading. `force` loads them in any case. */
export async function fetchAndInitializeEmojis(force = false): Promise<void> {
  const start = monotonicNow();
  const state = rootStore.getState().assetStore.EMOJI;
  if (!force && state !== DataState.Uninitialized && state !== DataState.Error) {
    return;
  }
  publish(DataState.Loading);
  try {
    emojis = await fetchEmojis();
    publish(emojis.byId);
    mixpanelEvent(MixpanelEvents.EMOJIS_INITIALIZED, { timeTaken: elapsedSince(start) });
  } catch (error) {
    Logger.write(LOGS_TYPE.EMOJI, 'NOT AVAILABLE', String(error));
    publish(DataState.Error);
  }
}

/**
 * Animation for one direction of a throw. The downloaded file contains only the differences from the
 * default animation. The merged result overwrites it, marked with `isSynced`.
 */
type Synced = AnimationDocument & { customMeta?: { isSynced: boolean } };

async function buildVariant({ asset, ...variant }: Variant, defaultAnimation: AnimationDocument) {
  const stored = (await readAsset(asset.uri, AssetType.Json)) as Synced | readonly Change[];
  if ('customMeta' in stored && stored.customMeta?.isSynced) {
    return { ...variant, json: stored };
  }
  const json: Synced = {
    ...JsonUtils.applyDiff(defaultAnimation, stored as readonly Change[]),
    customMeta: { isSynced: true },
  };
  writeAsset(asset.uri, JSON.stringify(json)).catch(noop);
  return { ...variant, json };
}

/**
 * Returns an emoji with its animation. A throwable emoji has one for each direction, so it needs
 * the quadrants of the sender and the target; without them the default animation is returned.
 */
export async function getEmoji(
  { id, type }: EmojiKey,
  fromQuadrant?: number,
  toQuadrant?: number,
): Promise<Emoji | undefined> {
  if (!EmojiUtils.areAssetsDownloaded()) {
    return undefined;
  }
  const { byId, variants } = emojis;
  const defaultEmoji = byId.get(id);
  if (type !== EmojiType.THROWABLE || !fromQuadrant || !toQuadrant || !defaultEmoji) {
    return defaultEmoji;
  }
  const variantId = id.replace('default', `${fromQuadrant}_${toQuadrant}`);
  const known = byId.get(variantId);
  const variant = variants.get(variantId);
  if (known || !variant || !defaultEmoji.json) {
    return known;
  }
  const emoji = await buildVariant(variant, defaultEmoji.json);
  byId.set(variantId, emoji);
  return emoji;
}
