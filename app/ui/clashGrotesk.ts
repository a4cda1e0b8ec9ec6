import { loadTypefaces } from '@device/views/fonts';

/**
 * Loads the font for `fontType="clashGrotesk"`. The start doesn't load it, because the first
 * screens don't use it.
 */
export const loadClashGrotesk = () =>
  loadTypefaces({
    'ClashGrotesk-Light': require('@app/assets/fonts/ClashGrotesk-Light.ttf'),
    'ClashGrotesk-Regular': require('@app/assets/fonts/ClashGrotesk-Regular.ttf'),
    'ClashGrotesk-Medium': require('@app/assets/fonts/ClashGrotesk-Medium.ttf'),
    'ClashGrotesk-SemiBold': require('@app/assets/fonts/ClashGrotesk-SemiBold.ttf'),
    'ClashGrotesk-Bold': require('@app/assets/fonts/ClashGrotesk-Bold.ttf'),
  });
