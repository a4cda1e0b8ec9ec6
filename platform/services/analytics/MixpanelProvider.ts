import { openProductAnalytics, type ProductAnalytics } from '@device/services/productAnalytics';
import type { EventCategory } from './events';
import type { EventProperties } from './tracking';

// Nobody waits for analytics, so its failures have nobody to go to.
function unobserved(work: Promise<unknown>): void {
  work.catch(() => {});
}

/** One client per project, for the life of the process. */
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
    unobserved(this.mixpanel.init());
    unobserved(this.mixpanel.setUseIpAddressForGeolocation(false));
  }

  identifyUser(id: string): void {
    unobserved(this.mixpanel.identify(id));
  }

  setUserProperties({ email, ...others }: EventProperties): void {
    unobserved(this.mixpanel.setPeople({ $email: email }));
    unobserved(this.mixpanel.setPeople(others));
  }

  trackEvent(
    eventCategory: EventCategory,
    eventName: string,
    props: EventProperties,
    registerSuper: boolean,
    superProps: EventProperties,
  ): void {
    unobserved(this.checkAppTypeAvailabilityInSuperProperty());
    const track = () => this.mixpanel.track(eventName, { eventCategory, ...props });
    unobserved(
      registerSuper ? this.mixpanel.registerSuperProperties(superProps).then(track) : track(),
    );
  }

  removeProperties(names: readonly string[]): void {
    for (const name of names) {
      unobserved(this.mixpanel.unregisterSuperProperty(name));
    }
  }

  /** Drops the identity and the super properties; the next event puts `appType` back. */
  resetProperties(): void {
    unobserved(this.mixpanel.reset());
  }

  private async checkAppTypeAvailabilityInSuperProperty(): Promise<void> {
    const { appType } = await this.mixpanel.getSuperProperties();
    if (!appType) {
      await this.mixpanel.registerSuperProperties({ appType: this.appType });
    }
  }
}
