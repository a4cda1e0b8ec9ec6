import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';

/** Where stories can be told, as the server knows these places. */
export const HOME_SOURCE = 'gameLobby';

/** Addresses of the pictures of a source, in their order. */
export function getStoryLinks(source: string): readonly string[] {
  const config = getConfig<Record<string, { stories?: string[] }>>(
    remoteConfigConstants.GIF_STORIES_CONFIG,
  );
  return config[source]?.stories ?? [''];
}
