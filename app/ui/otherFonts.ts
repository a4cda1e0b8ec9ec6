/*
 * Maps the font names that text styles use to font files from the Expo Google Fonts packages, in
 * the name-to-file shape that expo-font loads. Each weight is imported from its own path, so the
 * bundle takes in these weights and not the whole families. A style finds a font by the key in the
 * map, whatever the imported constant is called.
 */
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { PlusJakartaSans_400Regular } from '@expo-google-fonts/plus-jakarta-sans/400Regular';
import { PlusJakartaSans_500Medium } from '@expo-google-fonts/plus-jakarta-sans/500Medium';
import { PlusJakartaSans_600SemiBold } from '@expo-google-fonts/plus-jakarta-sans/600SemiBold';
import { PlusJakartaSans_700Bold } from '@expo-google-fonts/plus-jakarta-sans/700Bold';
import { SpaceGrotesk_300Light } from '@expo-google-fonts/space-grotesk/300Light';
import { SpaceGrotesk_400Regular } from '@expo-google-fonts/space-grotesk/400Regular';
import { SpaceGrotesk_500Medium } from '@expo-google-fonts/space-grotesk/500Medium';
import { SpaceGrotesk_600SemiBold } from '@expo-google-fonts/space-grotesk/600SemiBold';
import { SpaceGrotesk_700Bold } from '@expo-google-fonts/space-grotesk/700Bold';

/**
 * The `ClashGrotesk` keys hold Space Grotesk files: a text in 'ClashGrotesk-Bold' is drawn with
 * `SpaceGrotesk_700Bold`. To swap a typeface, change the values and keep the keys. Of the three
 * families, only this one has a light weight here.
 */
export const OTHER_FONTS = {
  'ClashGrotesk-Light': SpaceGrotesk_300Light,
  'ClashGrotesk-Regular': SpaceGrotesk_400Regular,
  'ClashGrotesk-Medium': SpaceGrotesk_500Medium,
  'ClashGrotesk-SemiBold': SpaceGrotesk_600SemiBold,
  'ClashGrotesk-Bold': SpaceGrotesk_700Bold,
  'Figtree-Regular': Figtree_400Regular,
  'Figtree-Medium': Figtree_500Medium,
  'Figtree-SemiBold': Figtree_600SemiBold,
  'Figtree-Bold': Figtree_700Bold,
  'PlusJakartaSans-Regular': PlusJakartaSans_400Regular,
  'PlusJakartaSans-Medium': PlusJakartaSans_500Medium,
  'PlusJakartaSans-SemiBold': PlusJakartaSans_600SemiBold,
  'PlusJakartaSans-Bold': PlusJakartaSans_700Bold,
};
