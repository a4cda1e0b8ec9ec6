import { loadTypefaces } from '@device/views/fonts';

const SCREEN_FONTS = {
  'Poppins-Regular': require('@app/assets/fonts/Poppins-Regular.ttf'),
  'Poppins-SemiBold': require('@app/assets/fonts/Poppins-SemiBold.ttf'),
  'Poppins-Medium': require('@app/assets/fonts/Poppins-Medium.ttf'),
  'Poppins-Bold': require('@app/assets/fonts/Poppins-Bold.ttf'),
  'Poppins-Light': require('@app/assets/fonts/Poppins-Light.ttf'),
};

/** After this time the app opens in the system's font, until its own fonts are loaded. */
const LOAD_TIMEOUT_MS = 3000;

let screenFonts: Promise<unknown> | undefined;

/**
 * Loads the fonts that all screens use. Further calls return the same promise. It never rejects,
 * and resolves after a failure or a timeout, too.
 */
export function loadScreenFonts(): Promise<unknown> {
  screenFonts ??= Promise.race([
    loadTypefaces(SCREEN_FONTS).catch(() => {}),
    new Promise((done) => setTimeout(done, LOAD_TIMEOUT_MS)),
  ]);
  return screenFonts;
}
