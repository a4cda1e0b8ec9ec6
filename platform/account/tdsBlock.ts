import { getConfig, remoteConfigConstants } from '../config/remoteConfig';
import { type Envelope, get } from '../core/http';
import { baseUrl } from '../core/utils/build';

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
  return result.success ? result.body?.data?.blocked : undefined;
}
