import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { getTableSetting } from '../config';
import { MixpanelEvents } from '../events';
import { NETWORK_TOAST, PING_STRENGTH } from '../vocabulary';

type NetworkEvent = UiEventPayloads['NETWORK_TOAST'];
export type NetworkToastType = NetworkEvent['networkToastType'];
type Strength = UiEventPayloads['PING_STRENGTH']['pingStrength'];

/** Strength that the ping icon shows for each event, even if no toast follows. */
const STRENGTHS: Readonly<Partial<Record<NetworkToastType, Strength>>> = {
  [NETWORK_TOAST.WEAK_INTERNET]: PING_STRENGTH.HIGH,
  [NETWORK_TOAST.NO_INTERNET]: PING_STRENGTH.NO_INTERNET,
  [NETWORK_TOAST.INTERNET_IS_BACK]: PING_STRENGTH.WEAK,
  [NETWORK_TOAST.APP_STATE_CHANGE]: PING_STRENGTH.NO_INTERNET,
};

function showStrength(pingStrength: Strength): void {
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.PING_STRENGTH, { pingStrength });
}

/**
 * Decides which toast about the table's connection is shown. The times are settings (defaults
 * here).
 *
 * - `WEAK_INTERNET` is shown at once, and hidden 1.5 s after the latency has become normal.
 * - `NO_INTERNET` is shown if the connection isn't back after 3 s.
 * - `INTERNET_IS_BACK` is shown for 1.5 s, but only after `NO_INTERNET` or `APP_STATE_CHANGE`.
 * - `NONE` without a target means that the connection is back, but the game is over.
 * - `APP_STATE_CHANGE` means that the app has returned to the foreground and replaces the
 *   connection. There is no toast for it.
 */
export class NetworkToastMachine {
  private type: NetworkToastType = NETWORK_TOAST.NONE;
  private latency: Pick<NetworkEvent, 'p99' | 'pingThreshold'> = { p99: 0, pingThreshold: 0 };
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private hideBack: ReturnType<typeof setTimeout> | undefined;
  /** Runs from the loss of the connection until it is back, or for 3 s. */
  private showLoss: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly onChange: (type: NetworkToastType) => void) {}

  start(): () => void {
    const unsubscribe = uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.NETWORK_TOAST, this.onEvent);
    this.onTypeChange();
    return () => {
      unsubscribe();
      for (const timer of this.timers) {
        clearTimeout(timer);
      }
      this.timers.clear();
    };
  }

  private readonly onEvent = (event: NetworkEvent): void => {
    const { networkToastType: wanted, targetNetworkToast: target } = event;
    if (target) {
      if (target === this.type) {
        this.later(getTableSetting('hideWeakInternetTimeInterval'), () => {
          if (target === this.type) {
            this.keepLatency(event);
            this.enter(wanted);
          }
        });
      }
      return;
    }
    const strength = STRENGTHS[wanted];
    if (strength) {
      showStrength(strength);
    }
    if (wanted === NETWORK_TOAST.WEAK_INTERNET) {
      this.keepLatency(event);
      this.enter(wanted);
    } else if (wanted === NETWORK_TOAST.NO_INTERNET) {
      this.showLoss ??= this.later(getTableSetting('showNoInternetToastInterval'), () => {
        this.showLoss = undefined;
        this.enter(wanted);
      });
    } else if (wanted === NETWORK_TOAST.INTERNET_IS_BACK || wanted === NETWORK_TOAST.NONE) {
      this.cancel(this.showLoss);
      this.showLoss = undefined;
      if (this.type === NETWORK_TOAST.NO_INTERNET || this.type === NETWORK_TOAST.APP_STATE_CHANGE) {
        this.enter(wanted);
      } else if (this.type === NETWORK_TOAST.NONE) {
        // No toast follows, whose end would show the normal strength again.
        showStrength(PING_STRENGTH.LOW);
      }
    } else if (wanted === NETWORK_TOAST.APP_STATE_CHANGE) {
      this.enter(wanted);
    }
  };

  private keepLatency({
    p99 = this.latency.p99,
    pingThreshold = this.latency.pingThreshold,
  }: NetworkEvent) {
    this.latency = { p99, pingThreshold };
  }

  private enter(type: NetworkToastType): void {
    if (type !== this.type) {
      this.type = type;
      this.onChange(type);
      this.onTypeChange();
    }
  }

  private onTypeChange(): void {
    const { type } = this;
    if (type === NETWORK_TOAST.NONE) {
      showStrength(PING_STRENGTH.LOW);
    }
    this.cancel(this.hideBack);
    if (type === NETWORK_TOAST.INTERNET_IS_BACK) {
      this.hideBack = this.later(getTableSetting('hideInternetIsBackTimeInterval'), () =>
        this.enter(NETWORK_TOAST.NONE),
      );
    }
    Logger.write('Network Toast State ', type);
    mixpanelEvent(MixpanelEvents.NETWORK_TOAST, {
      toastType: type,
      ...(type === NETWORK_TOAST.WEAK_INTERNET && this.latency),
    });
  }

  private cancel(timer: ReturnType<typeof setTimeout> | undefined): void {
    if (timer) {
      clearTimeout(timer);
      this.timers.delete(timer);
    }
  }

  private later(ms: number, act: () => void): ReturnType<typeof setTimeout> {
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      act();
    }, ms);
    this.timers.add(timer);
    return timer;
  }
}

export function useNetworkToast(): NetworkToastType {
  const [type, setType] = useState<NetworkToastType>(NETWORK_TOAST.NONE);
  useEffect(() => new NetworkToastMachine(setType).start(), []);
  return type;
}
