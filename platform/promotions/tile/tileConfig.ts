import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { getPlatformState } from '@platform/core/store';

export const CLICK_TYPE = { video: 'video', story: 'story' } as const;

/** Settings for the tile on one screen, from the remote configuration. */
interface TileSettings {
  /** URL of the image. */
  tile?: string;
  /** What a press opens: one of `CLICK_TYPE`. */
  onClick?: string;
  videoId?: string;
  visibleToAll?: boolean;
  activeSegments?: string[];
  /**
   * The tile no longer appears after the player has closed it this many times, counted over all
   * starts of the app.
   */
  maxViewPerSession?: number;
  timings?: Partial<typeof DEFAULT_TIMINGS>;
}

/**
 * With these default times, the tile never appears. Formats: DD/MM/YYYY and HH:MM:SS, in the
 * phone's time zone.
 */
const DEFAULT_TIMINGS = {
  startDate: '00/00/0000',
  endDate: '00/00/0000',
  startTime: '00:00:00',
  endTime: '00:00:00',
};

type GifStoriesConfig = { enable?: Record<string, boolean> } & Partial<
  Record<string, TileSettings>
>;

let config: GifStoriesConfig | undefined;

/** Returns the configuration. The first one that was loaded stays valid until the app restarts. */
function readConfig(): GifStoriesConfig {
  config ??= getConfig<GifStoriesConfig>(remoteConfigConstants.GIF_STORIES_CONFIG) || undefined;
  return config ?? {};
}

const settingsFor = (source: string): TileSettings => readConfig()[source] ?? {};

export const isEnabled = (source: string) => readConfig().enable?.[source] === true;
export const getTileLink = (source: string) => settingsFor(source).tile ?? '';
export const getOnClickType = (source: string) => settingsFor(source).onClick ?? CLICK_TYPE.story;
export const getVideoId = (source: string) => settingsFor(source).videoId ?? '';
export const isVisibleToAll = (source: string) => settingsFor(source).visibleToAll === true;
export const getActiveSegments = (source: string) => settingsFor(source).activeSegments ?? [];
export const getMaxViewPerSession = (source: string) =>
  settingsFor(source).maxViewPerSession ?? Number.POSITIVE_INFINITY;
export const getTimings = (source: string) => ({
  ...DEFAULT_TIMINGS,
  ...settingsFor(source).timings,
});

const closedSources = new Set<string>();

export const isClosedInSession = (source: string) => closedSources.has(source);

const readCounts = () => AsyncStorageProvider.getGifWidgetCountData().catch(() => null);

export function markClosedInSession(source: string): void {
  closedSources.add(source);
  if (Number.isFinite(getMaxViewPerSession(source))) {
    void readCounts().then((counts) =>
      AsyncStorageProvider.setGifWidgetCountData({
        ...counts,
        [source]: (counts?.[source] ?? 0) + 1,
      }),
    );
  }
}

/** Returns the time as YYYYMMDDHHMMSS, so that texts can be compared. */
const toTimestamp = (date: string, time: string) =>
  date.split('/').reverse().join('') + time.replaceAll(':', '');

function currentTimestamp(): string {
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
  const now = currentTimestamp();
  return toTimestamp(startDate, startTime) <= now && now < toTimestamp(endDate, endTime);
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
