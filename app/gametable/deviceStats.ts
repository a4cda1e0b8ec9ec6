/*
 * Turns one sample of memory use and battery level into an analytics event per call. Two module
 * variables carry percentages from call to call, so an event also tells how far memory use has
 * moved since the first and the previous sample.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { getDeviceDetails } from '@device/phone/deviceInfo';
import { getMemorySample } from '@device/phone/performanceMonitor';
import { Logger } from '@platform/core/store';
import { getTableSetting } from './config';
import { AppLifecycleEvents } from './events';

/**
 * Both stay undefined until the first sample and last as long as the loaded module, so the
 * increases in the first event are 0.
 */
let firstPercentage: number | undefined;
let lastPercentage: number | undefined;

/** Sends memory use and battery level to analytics, if the settings file enables it. */
export async function syncDeviceStats(): Promise<void> {
  if (!getTableSetting('enableSyncDeviceStats')) {
    return;
  }
  try {
    const sample = getMemorySample();
    const { batteryLevel, totalMemory } = await getDeviceDetails();
    // 300 used of a total of 4,000,000,000 gives 300,000,000 / 4,000,000,000 * 100 = 7.5 percent.
    const memoryPercentage = ((sample.usedMemory * 1_000_000) / totalMemory) * 100;
    firstPercentage ??= memoryPercentage;
    mixpanelEvent(AppLifecycleEvents.DEVICE_STATS, {
      ...sample,
      gamesPlayedInSession: gameTableVariables.GamesPlayedInSession,
      memoryPercentage,
      deviceBatteryLevel: batteryLevel,
      percentageIncreaseFromPreviousCapture:
        memoryPercentage - (lastPercentage ?? memoryPercentage),
      percentageIncreaseFromInitialCapture: memoryPercentage - firstPercentage,
    });
    // Set only after the event is built. Any earlier, the increase since the previous capture
    // would come out as 0 each time.
    lastPercentage = memoryPercentage;
  } catch (error) {
    Logger.write('Device stats', error);
  }
}
