import { requireOptionalNativeModule } from 'expo';

/** How far the updates are; the module tells more of it than its types for us. */
interface Updates {
  initialContext?: { restartCount?: number };
}

const { restartCount = 0 } =
  requireOptionalNativeModule<Updates>('ExpoUpdates')?.initialContext ?? {};

/** The phone started the app with other code, or an earlier run of this one. */
export const isRestarted = restartCount > 0;
