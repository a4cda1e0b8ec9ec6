import { Easing, FadeInDown, FadeOut } from 'react-native-reanimated';

const ENTRY_MS = 250;
const EXIT_MS = 150;

/** Animations for toasts, tips and other things that appear over the screen for a short time. */
export const entryAnimation = FadeInDown.duration(ENTRY_MS).easing(Easing.out(Easing.cubic));
export const exitAnimation = FadeOut.duration(EXIT_MS);
