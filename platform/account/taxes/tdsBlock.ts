import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { configReader } from '@platform/config/settings';
import { dataOf } from '@platform/core/reply';
import { fetchTDSBlockStatus } from './tdsApi';

const readConfig = configReader(
  remoteConfigConstants.WALLET_TDS_CONFIG,
  {} as Record<string, { shouldShow?: boolean } | undefined>,
);

/**
 * Asks the server whether the player is blocked because of unpaid tax. Returns undefined without
 * asking if the remote configuration doesn't enable the check for this screen, and also if the
 * request fails. Calls `onCheck` before the request.
 */
export async function checkForTDSLiableBlock(
  screenKey: string,
  onCheck?: () => void,
): Promise<boolean | undefined> {
  if (!readConfig()[screenKey]?.shouldShow) {
    return undefined;
  }
  onCheck?.();
  const result = await fetchTDSBlockStatus();
  return dataOf(result)?.blocked;
}
