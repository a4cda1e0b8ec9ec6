import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { dataOf } from '@platform/core/reply';
import { fetchTDSBlockStatus } from './tdsApi';

type TdsConfig = Record<string, { shouldShow?: boolean } | undefined>;

/** Whether unpaid tax bars the user on this screen; nothing where the screen doesn't ask for it. */
export async function checkForTDSLiableBlock(
  screenKey: string,
  onCheck?: () => void,
): Promise<boolean | undefined> {
  const config = getConfig<TdsConfig>(remoteConfigConstants.WALLET_TDS_CONFIG);
  if (!config[screenKey]?.shouldShow) {
    return undefined;
  }
  onCheck?.();
  const result = await fetchTDSBlockStatus();
  return dataOf(result)?.blocked;
}
