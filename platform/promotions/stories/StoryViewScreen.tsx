import type { ScreenProps } from '@platform/core/area';
import { StoriesViewContainer } from './StoriesViewContainer';
import { getStoryLinks, HOME_SOURCE } from './storyConfig';

/**
 * Full-screen images that are shown one after the other. Without `source`, shows the stories of the
 * lobby.
 */
export default function StoryViewScreen({ route, navigation }: ScreenProps<'StoryScreen'>) {
  return (
    <StoriesViewContainer
      images={getStoryLinks(route.params?.source ?? HOME_SOURCE)}
      onComplete={() => navigation.goBack()}
    />
  );
}
