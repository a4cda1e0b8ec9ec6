import { loadTypefaces } from '@device/views/fonts';

const SCREEN_FONTS = {
  'Poppins-Regular': require('@app/assets/fonts/Poppins-Regular.ttf'),
  'Poppins-SemiBold': require('@app/assets/fonts/Poppins-SemiBold.ttf'),
  'Poppins-Medium': require('@app/assets/fonts/Poppins-Medium.ttf'),
  'Poppins-Bold': require('@app/assets/fonts/Poppins-Bold.ttf'),
  'Poppins-Light': require('@app/assets/fonts/Poppins-Light.ttf'),
};

/** Milliseconds after which screens are drawn in the system's faces until these are there. */
const LOAD_TIMEOUT_MS = 3000;

let screenFonts: Promise<unknown> | undefined;

/** The faces that every screen is written in. The first call loads them, the others join in. */
export function loadScreenFonts(): Promise<unknown> {
  screenFonts ??= Promise.race([
    loadTypefaces(SCREEN_FONTS).catch(() => {}),
    new Promise((done) => setTimeout(done, LOAD_TIMEOUT_MS)),
  ]);
  return screenFonts;
}
