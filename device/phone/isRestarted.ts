import { requireOptionalNativeModule } from 'expo';

/** The module tells more than its own types say. */
interface Updates {
  initialContext?: { restartCount?: number };
}

const { restartCount = 0 } =
  requireOptionalNativeModule<Updates>('ExpoUpdates')?.initialContext ?? {};

/** The app has started its code anew since the phone started the app. */
export const isRestarted = restartCount > 0;
