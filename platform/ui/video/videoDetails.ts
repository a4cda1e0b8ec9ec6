import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { configReader } from '@platform/config/settings';
import { normalize, portraitHeight, portraitWidth } from '@platform/core/screen';

export interface VideoRecord {
  /** Id of the video at the video service, by language. An id can be empty. */
  videoIds?: Record<string, string>;
  enabled?: boolean;
  thumbnail?: string;
  title?: string;
  body?: string;
  tags?: string[];
}

export const VIDEO_LANGUAGES = {
  /** Label of each language. */
  languages: {
    english: 'English',
    hindi: 'हिंदी',
    telugu: 'తెలుగు',
    tamil: 'தமிழ்',
    kannada: 'ಕನ್ನಡ',
  } as Record<string, string>,
  languagesOrder: ['english', 'hindi', 'telugu', 'tamil', 'kannada'],
};

const readTable = configReader(remoteConfigConstants.VIDEO_COMMS_CONFIG, {
  ...VIDEO_LANGUAGES,
  videos: {} as Record<string, VideoRecord>,
});

export function getVideoDetails(videoKey: string): VideoRecord {
  const { videos } = readTable();
  return Object.hasOwn(videos, videoKey) ? (videos[videoKey] ?? {}) : {};
}

/**
 * Returns the languages in which the video exists, in the configured order, and the id for each.
 */
export function getDetailsInFormat(videoKey: string): { videoIds: string[]; languages: string[] } {
  const { languages, languagesOrder } = readTable();
  const { videoIds = {} } = getVideoDetails(videoKey);
  const available = languagesOrder.filter((language) => Object.hasOwn(videoIds, language));
  return {
    videoIds: available.map((language) => videoIds[language] ?? ''),
    languages: available.map((language) => languages[language] ?? language),
  };
}

/** Returns whether the video has an id in at least one language. */
export const hasVideo = (videoKey: string): boolean =>
  getDetailsInFormat(videoKey).videoIds.some(Boolean);

const WIDE_RATIO = 16 / 9;

/** Returns the largest size for the video that leaves space for the elements around it. */
export function getFrameSize(isPortrait: boolean): { width: number; height: number } {
  const [windowWidth, windowHeight] = isPortrait
    ? [portraitWidth, portraitHeight]
    : [portraitHeight, portraitWidth];
  const ratio = isPortrait ? 1 / WIDE_RATIO : WIDE_RATIO;
  const height = windowHeight - normalize(124);
  const maxWidth = windowWidth - normalize(20);
  return height * ratio > maxWidth
    ? { width: maxWidth, height: maxWidth / ratio }
    : { width: height * ratio, height };
}
