import { getConfig, remoteConfigConstants } from '@platform/config/remoteConfig';

interface Message {
  limitReachedMessage?: string;
}

/** Texts about limits that the server may word anew. */
export function limitMessages() {
  return getConfig<{
    timeLimit: Message;
    addCashLimit: { daily?: Message; monthly?: Message };
  }>(remoteConfigConstants.RESPONSIBLE_GAMING_CONFIG);
}
