import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';

/** Where stories can be told, as the server knows these places. */
export const HOME_SOURCE = 'gameLobby';

/** Addresses of the pictures of a source, in their order; where there are none, an empty story. */
export function getStoryLinks(source: string): readonly string[] {
  const config = getConfig<Record<string, { stories?: string[] }>>(
    remoteConfigConstants.GIF_STORIES_CONFIG,
  );
  const { stories = [] } = config[source] ?? {};
  return stories.length > 0 ? stories : [''];
}
