import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';

export const CLICK_TYPE = { video: 'video', story: 'story' } as const;

/** What the server says of the tile in one place, its source. */
interface TileSource {
  /** Address of the picture. */
  tile?: string;
  /** A `CLICK_TYPE`. */
  onClick?: string;
  videoId?: string;
  visibleToAll?: boolean;
  activeSegments?: string[];
  /** So often a player may close it, over all starts of the app. */
  maxViewPerSession?: number;
  timings?: Partial<typeof NEVER>;
}

/** DD/MM/YYYY and HH:MM:SS, on the phone's clock. */
const NEVER = {
  startDate: '00/00/0000',
  endDate: '00/00/0000',
  startTime: '00:00:00',
  endTime: '00:00:00',
};

type GifStoriesConfig = { enable?: Record<string, boolean> } & Partial<Record<string, TileSource>>;

let config: GifStoriesConfig | undefined;

/** The first one that there is stays in force until the app's next start. */
function read(): GifStoriesConfig {
  config ??= getConfig<GifStoriesConfig>(remoteConfigConstants.GIF_STORIES_CONFIG) || undefined;
  return config ?? {};
}

const sourceOf = (source: string): TileSource => read()[source] ?? {};

export const isEnabled = (source: string) => read().enable?.[source] === true;
export const getTileLink = (source: string) => sourceOf(source).tile ?? '';
export const getOnClickType = (source: string) => sourceOf(source).onClick ?? CLICK_TYPE.story;
export const getVideoId = (source: string) => sourceOf(source).videoId ?? '';
export const isVisibleToAll = (source: string) => sourceOf(source).visibleToAll === true;
export const getActiveSegments = (source: string) => sourceOf(source).activeSegments ?? [];
export const getMaxViewPerSession = (source: string) =>
  sourceOf(source).maxViewPerSession ?? Number.POSITIVE_INFINITY;
export const getTimings = (source: string) => ({ ...NEVER, ...sourceOf(source).timings });

const closed = new Set<string>();

export const isClosedInSession = (source: string) => closed.has(source);

const readCounts = () => AsyncStorageProvider.getGifWidgetCountData().catch(() => null);

export function markClosedInSession(source: string): void {
  closed.add(source);
  if (Number.isFinite(getMaxViewPerSession(source))) {
    void readCounts().then((counts) =>
      AsyncStorageProvider.setGifWidgetCountData({
        ...counts,
        [source]: (counts?.[source] ?? 0) + 1,
      }),
    );
  }
}

/** As text that sorts by time. */
const stamp = (date: string, time: string) =>
  date.split('/').reverse().join('') + time.replaceAll(':', '');

function currentStamp(): string {
  const now = new Date();
  return [
    now.getFullYear(),
    now.getMonth() + 1,
    now.getDate(),
    now.getHours(),
    now.getMinutes(),
    now.getSeconds(),
  ]
    .map((part) => String(part).padStart(2, '0'))
    .join('');
}

function isInTime(source: string): boolean {
  const { startDate, startTime, endDate, endTime } = getTimings(source);
  const now = currentStamp();
  return stamp(startDate, startTime) <= now && now < stamp(endDate, endTime);
}

function isForPlayer(source: string): boolean {
  const { userSegment } = getPlatformState().authStore;
  return (
    isVisibleToAll(source) ||
    (userSegment !== null && getActiveSegments(source).includes(userSegment))
  );
}

export async function canTileBeDisplayed(source: string): Promise<boolean> {
  if (!isEnabled(source) || isClosedInSession(source)) {
    return false;
  }
  const limit = getMaxViewPerSession(source);
  if (Number.isFinite(limit) && ((await readCounts())?.[source] ?? 0) >= limit) {
    return false;
  }
  return isInTime(source) && isForPlayer(source);
}
