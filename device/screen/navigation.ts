import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The one navigation container of the whole app; the root container binds itself to it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Tells later whether the user is still on the screen of now, and not in a game, say. */
export function createOnScreenCheck(): () => boolean {
  const here = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
  const beganAt = here();
  return () => here() === beganAt;
}
