import { loadTypefaces } from '@device/views/fonts';

/** The faces of the text type "clashGrotesk", which the start leaves out: no screen of it has any. */
export const loadClashGrotesk = () =>
  loadTypefaces({
    'ClashGrotesk-Light': require('@app/assets/fonts/ClashGrotesk-Light.ttf'),
    'ClashGrotesk-Regular': require('@app/assets/fonts/ClashGrotesk-Regular.ttf'),
    'ClashGrotesk-Medium': require('@app/assets/fonts/ClashGrotesk-Medium.ttf'),
    'ClashGrotesk-SemiBold': require('@app/assets/fonts/ClashGrotesk-SemiBold.ttf'),
    'ClashGrotesk-Bold': require('@app/assets/fonts/ClashGrotesk-Bold.ttf'),
  });
