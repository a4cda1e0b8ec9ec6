import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';
import { get } from '@platform/core/http';
import { dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

type TdsConfig = Record<string, { shouldShow?: boolean } | undefined>;

function fetchTDSBlockStatus() {
  return get<Envelope<{ blocked?: boolean }>>({
    url: `${baseUrl()}api/tds-liability/block-status`,
  });
}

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
