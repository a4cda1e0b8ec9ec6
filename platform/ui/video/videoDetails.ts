import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { configReader } from '@platform/config/settings';
import { normalize, portraitHeight, portraitWidth } from '@platform/core/screen';

export interface VideoRecord {
  /** The service's id by language; it may be empty. */
  videoIds?: Record<string, string>;
  enabled?: boolean;
  thumbnail?: string;
  title?: string;
  body?: string;
  tags?: string[];
}

export const VIDEO_LANGUAGES = {
  /** Labels by language. */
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

/** The languages that the video has, in the configured order, and its id for each. */
export function getDetailsInFormat(videoKey: string): { videoIds: string[]; languages: string[] } {
  const { languages, languagesOrder } = readTable();
  const { videoIds = {} } = getVideoDetails(videoKey);
  const spoken = languagesOrder.filter((language) => Object.hasOwn(videoIds, language));
  return {
    videoIds: spoken.map((language) => videoIds[language] ?? ''),
    languages: spoken.map((language) => languages[language] ?? language),
  };
}

/** Without an id in any language there is nothing to see. */
export const hasVideo = (videoKey: string): boolean =>
  getDetailsInFormat(videoKey).videoIds.some(Boolean);

const RATIO = 16 / 9;

/** The largest frame of the video's shape that leaves room for what stands around it. */
export function getFrameSize(isPortrait: boolean): { width: number; height: number } {
  const [across, along] = isPortrait
    ? [portraitWidth, portraitHeight]
    : [portraitHeight, portraitWidth];
  const ratio = isPortrait ? 1 / RATIO : RATIO;
  const height = along - normalize(124);
  const widest = across - normalize(20);
  return height * ratio > widest
    ? { width: widest, height: widest / ratio }
    : { width: height * ratio, height };
}
