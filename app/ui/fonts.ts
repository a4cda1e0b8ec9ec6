import { loadTypefaces } from '@device/fonts';
import { Poppins_300Light } from '@expo-google-fonts/poppins/300Light';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';

const SCREEN_FONTS = {
  'Poppins-Regular': Poppins_400Regular,
  'Poppins-SemiBold': Poppins_600SemiBold,
  'Poppins-Medium': Poppins_500Medium,
  'Poppins-Bold': Poppins_700Bold,
  'Poppins-Light': Poppins_300Light,
};

/** Milliseconds after which screens are drawn in the system's faces until these are there. */
const LONGEST_WAIT = 3000;

let screenFonts: Promise<unknown> | undefined;

/** The faces that every screen is written in. The first call loads them, the others join in. */
export function loadScreenFonts(): Promise<unknown> {
  screenFonts ??= Promise.race([
    loadTypefaces(SCREEN_FONTS).catch(() => {}),
    new Promise((done) => setTimeout(done, LONGEST_WAIT)),
  ]);
  return screenFonts;
}
