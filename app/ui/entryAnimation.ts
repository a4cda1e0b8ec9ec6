import { Easing, FadeInDown, FadeOut } from 'react-native-reanimated';

const RISING = 250;
const LEAVING = 150;

/** How everything comes and goes that lies over the screen for a moment: it rises, and fades. */
export const entryAnimation = FadeInDown.duration(RISING).easing(Easing.out(Easing.cubic));
export const exitAnimation = FadeOut.duration(LEAVING);
