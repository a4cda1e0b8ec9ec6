import { openProductAnalytics, type ProductAnalytics } from '@device/services/productAnalytics';
import type { EventCategory } from './events';
import type { EventProperties } from './tracking';

// Nothing depends on analytics, so its errors can be ignored.
function ignoreErrors(work: Promise<unknown>): void {
  work.catch(() => {});
}

/** Client for product analytics. There is one for each project token, until the app ends. */
export class MixpanelProvider {
  private static readonly instances = new Map<string, MixpanelProvider>();

  static getInstance(token: string, appType: string): MixpanelProvider {
    const known = MixpanelProvider.instances.get(token);
    if (known) {
      return known;
    }
    const provider = new MixpanelProvider(token, appType);
    MixpanelProvider.instances.set(token, provider);
    return provider;
  }

  private readonly mixpanel: ProductAnalytics;

  private constructor(
    token: string,
    private readonly appType: string,
  ) {
    this.mixpanel = openProductAnalytics(token, { automaticEvents: true });
    ignoreErrors(this.mixpanel.init());
    ignoreErrors(this.mixpanel.setUseIpAddressForGeolocation(false));
  }

  identifyUser(id: string): void {
    ignoreErrors(this.mixpanel.identify(id));
  }

  setUserProperties({ email, ...others }: EventProperties): void {
    ignoreErrors(this.mixpanel.setPeople({ $email: email }));
    ignoreErrors(this.mixpanel.setPeople(others));
  }

  trackEvent(
    eventCategory: EventCategory,
    eventName: string,
    props: EventProperties,
    registerSuper: boolean,
    superProps: EventProperties,
  ): void {
    ignoreErrors(this.checkAppTypeAvailabilityInSuperProperty());
    const track = () => this.mixpanel.track(eventName, { eventCategory, ...props });
    ignoreErrors(
      registerSuper ? this.mixpanel.registerSuperProperties(superProps).then(track) : track(),
    );
  }

  removeProperties(names: readonly string[]): void {
    for (const name of names) {
      ignoreErrors(this.mixpanel.unregisterSuperProperty(name));
    }
  }

  /**
   * Deletes the player's id and all super properties. The next event registers `appType` again, but
   * only later events are sure to carry it.
   */
  resetProperties(): void {
    ignoreErrors(this.mixpanel.reset());
  }

  private async checkAppTypeAvailabilityInSuperProperty(): Promise<void> {
    const { appType } = await this.mixpanel.getSuperProperties();
    if (!appType) {
      await this.mixpanel.registerSuperProperties({ appType: this.appType });
    }
  }
}
