import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';

interface Message {
  limitReachedMessage?: string;
}

/** Texts about the player's limits, from the remote configuration. */
export function limitMessages() {
  return getSettings<{
    timeLimit: Message;
    addCashLimit: { daily?: Message; monthly?: Message };
  }>(remoteConfigConstants.RESPONSIBLE_GAMING_CONFIG);
}
