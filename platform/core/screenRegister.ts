import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { createRegister } from './createRegister';

export interface ScreenProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

export interface ScreenEntry {
  /** Loads the screen's code when it first opens. */
  load: () => Promise<{ default: ComponentType<ScreenProps> }>;
  /** Whether a swipe from the edge goes back; yes unless said otherwise. */
  gestureEnabled?: boolean;
}

/** Every area adds its screens under their route names; the navigators find them here. */
export const screens = createRegister<ScreenEntry>();
