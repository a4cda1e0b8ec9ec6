import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The one navigation container of the whole app; the root container binds itself to it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
