import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { configReader } from '@platform/config/settings';
import { dataOf } from '@platform/core/reply';
import { fetchTDSBlockStatus } from './tdsApi';

const readConfig = configReader(
  remoteConfigConstants.WALLET_TDS_CONFIG,
  {} as Record<string, { shouldShow?: boolean } | undefined>,
);

/** Whether unpaid tax bars the user on this screen; nothing where the screen doesn't ask for it. */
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
