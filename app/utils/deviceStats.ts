/*
 * Sends a memory and battery sample to analytics when the setting allows it. Two module variables
 * carry the first and the latest percentage from call to call, so an event can tell the change
 * since both.
 */
import { mixpanelEvent } from '@app/analytics';
import { APP_CONFIG } from '@app/config/appConfig';
import { gameTableVariables } from '@app/gametable/state/gameTableVariables';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { getDeviceDetails } from '@device/deviceInfo';
import { getMemorySample } from '@device/performanceMonitor';
import { Logger } from '@platform/core/store';

let firstPercentage: number | undefined;
let lastPercentage: number | undefined;

function isEnabled(): boolean {
  // An explicit false from the lobby's config wins, because `??` falls back on null or undefined
  // alone.
  return (
    gameLobbyVariables.AppConfig?.common?.gameTable?.enableSyncDeviceStats ??
    APP_CONFIG.common.gameTable.enableSyncDeviceStats
  );
}

/** Reports how much of the phone the app takes, where the server asks for it. */
export async function syncDeviceStats(): Promise<void> {
  if (!isEnabled()) {
    return;
  }
  try {
    const sample = getMemorySample();
    const { batteryLevel, totalMemory } = await getDeviceDetails();
    // A `usedMemory` of 300 and a `totalMemory` of 6,000,000,000 give 5.
    const memoryPercentage = ((sample.usedMemory * 1_000_000) / totalMemory) * 100;
    firstPercentage ??= memoryPercentage;
    mixpanelEvent('DEVICE_STATS', {
      ...sample,
      gamesPlayedInSession: gameTableVariables.GamesPlayedInSession,
      memoryPercentage,
      deviceBatteryLevel: batteryLevel,
      percentageIncreaseFromPreviousCapture:
        memoryPercentage - (lastPercentage ?? memoryPercentage),
      percentageIncreaseFromInitialCapture: memoryPercentage - firstPercentage,
    });
    // Must follow the event, which still needs the previous value.
    lastPercentage = memoryPercentage;
  } catch (error) {
    Logger.write('Device stats', error);
  }
}
