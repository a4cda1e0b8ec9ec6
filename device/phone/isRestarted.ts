import { requireOptionalNativeModule } from 'expo';

/** Field of the native module that its own types leave out. */
interface Updates {
  initialContext?: { restartCount?: number };
}

const { restartCount = 0 } =
  requireOptionalNativeModule<Updates>('ExpoUpdates')?.initialContext ?? {};

/** Whether the JavaScript code has been restarted since the phone started the app. */
export const isRestarted = restartCount > 0;
