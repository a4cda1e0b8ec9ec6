import { NativeModules } from 'react-native';

interface GameModule {
  navBarType(): Promise<string>;
  isOnPowerSaveMode(): Promise<boolean>;
  rnLoaded(): void;
  startNotificationService(value: unknown): void;
  stopNotificationService(): void;
}

/** The app's own native code, which is not written yet. As long as it is missing nothing answers. */
const { GameModule: phone }: { GameModule?: GameModule } = NativeModules;

/** By which kind of bar players move between their apps. */
export async function getNavBarType(): Promise<string | undefined> {
  return phone?.navBarType();
}

export async function isOnPowerSaveMode(): Promise<boolean | undefined> {
  return phone?.isOnPowerSaveMode();
}

/** Tells the phone's side that the app's code runs. */
export function rnLoaded(): void {
  phone?.rnLoaded();
}

export function startNotificationService(value: unknown): void {
  phone?.startNotificationService(value);
}

export function stopNotificationService(): void {
  phone?.stopNotificationService();
}
