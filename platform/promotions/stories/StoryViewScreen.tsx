import type { ScreenProps } from '@platform/core/area';
import { StoriesViewContainer } from './StoriesViewContainer';
import { getStoryLinks, HOME_SOURCE } from './storyConfig';

/** Pictures that follow each other and fill the screen; a banner opens those of the home. */
export default function StoryViewScreen({ route, navigation }: ScreenProps<'StoryScreen'>) {
  return (
    <StoriesViewContainer
      images={getStoryLinks(route.params?.source ?? HOME_SOURCE)}
      onComplete={() => navigation.goBack()}
    />
  );
}
