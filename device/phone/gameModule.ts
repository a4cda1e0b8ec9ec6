import { NativeModules } from 'react-native';

interface GameModule {
  navBarType(): Promise<string>;
  isOnPowerSaveMode(): Promise<boolean>;
  rnLoaded(): void;
  startNotificationService(value: unknown): void;
  stopNotificationService(): void;
}

/**
 * The app's own native module, which is not written yet. Without it the functions in this file do
 * nothing or return undefined.
 */
const { GameModule: nativeModule }: { GameModule?: GameModule } = NativeModules;

/** Returns the type of the phone's navigation bar, such as buttons or gestures. */
export async function getNavBarType(): Promise<string | undefined> {
  return nativeModule?.navBarType();
}

export async function isOnPowerSaveMode(): Promise<boolean | undefined> {
  return nativeModule?.isOnPowerSaveMode();
}

/** Tells the native module that the JavaScript code is running. */
export function rnLoaded(): void {
  nativeModule?.rnLoaded();
}

export function startNotificationService(value: unknown): void {
  nativeModule?.startNotificationService(value);
}

export function stopNotificationService(): void {
  nativeModule?.stopNotificationService();
}
