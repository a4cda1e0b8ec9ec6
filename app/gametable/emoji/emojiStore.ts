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
import { buildEmojis, type Emojis, type Variant } from './build';
import { EmojiUtils } from './EmojiUtils';
import { type Emoji, type EmojiKey, EmojiType } from './types';

let emojis: Emojis = { byId: new Map(), variants: new Map() };

const ofType = (wanted: number) =>
  [...emojis.byId.values()].filter(
    ({ type, id }) =>
      type === wanted && (wanted !== EmojiType.THROWABLE || id.endsWith('_default')),
  );

/** What there is to choose from. */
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
    // What is stored can't be used: it is fetched anew, now and at every later start.
    await forgetVersion(view);
    if (isLastTry) {
      throw error;
    }
    return fetchEmojis(true);
  }
}

/** Downloads the emojis unless they are here, or on their way; `force` does in any case. */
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

/** Stored whole once it is made, so that it isn't made again. */
type Synced = AnimationDocument & { customMeta?: { isSynced: boolean } };

async function buildVariant({ asset, ...variant }: Variant, usual: AnimationDocument) {
  const stored = (await readAsset(asset.uri, AssetType.Json)) as Synced | readonly Change[];
  if ('customMeta' in stored && stored.customMeta?.isSynced) {
    return { ...variant, json: stored };
  }
  const json: Synced = {
    ...JsonUtils.applyDiff(usual, stored as readonly Change[]),
    customMeta: { isSynced: true },
  };
  writeAsset(asset.uri, JSON.stringify(json)).catch(noop);
  return { ...variant, json };
}

/** An emoji as it plays; a throw between two places, by their numbers on this player's table. */
export async function getEmoji(
  { id, type }: EmojiKey,
  fromQuadrant?: number,
  toQuadrant?: number,
): Promise<Emoji | undefined> {
  if (!EmojiUtils.areAssetsDownloaded()) {
    return undefined;
  }
  const { byId, variants } = emojis;
  const usual = byId.get(id);
  if (type !== EmojiType.THROWABLE || !fromQuadrant || !toQuadrant || !usual) {
    return usual;
  }
  const variantId = id.replace('default', `${fromQuadrant}_${toQuadrant}`);
  const known = byId.get(variantId);
  const variant = variants.get(variantId);
  if (known || !variant || !usual.json) {
    return known;
  }
  const emoji = await buildVariant(variant, usual.json);
  byId.set(variantId, emoji);
  return emoji;
}
