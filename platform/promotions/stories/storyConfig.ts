import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';

/** Key of the lobby's stories in the remote configuration. */
export const HOME_SOURCE = 'gameLobby';

/**
 * Returns the image URLs of the stories for `source`. If there are none, returns a single empty
 * story.
 */
export function getStoryLinks(source: string): readonly string[] {
  const config = getConfig<Record<string, { stories?: string[] }>>(
    remoteConfigConstants.GIF_STORIES_CONFIG,
  );
  const { stories = [] } = config[source] ?? {};
  return stories.length > 0 ? stories : [''];
}
