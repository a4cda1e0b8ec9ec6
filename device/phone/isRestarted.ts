import { requireOptionalNativeModule } from 'expo';

/** The native module of expo-updates. The package doesn't export this type. */
interface Updates {
  initialContext?: { restartCount?: number };
}

const { restartCount = 0 } =
  requireOptionalNativeModule<Updates>('ExpoUpdates')?.initialContext ?? {};

/** Whether the JavaScript code has been restarted since the phone started the app. */
export const isRestarted = restartCount > 0;
