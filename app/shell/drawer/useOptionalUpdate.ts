import { useShallowSelector } from '@app/store/rootStore';
import { noop } from '@platform/core/store';
import { useEffect, useState } from 'react';

/** Milliseconds in which the first screen has the phone to itself. */
const FIRST_LOOK = 1000;

/**
 * Whether an update can be installed now. It is asked before the menu opens too, so that the offer
 * has its place there from the start and doesn't push away what the player is about to press.
 */
export function useOptionalUpdate(isMenuOpen: boolean): boolean {
  const { config, wasOffered } = useShallowSelector(({ splashStore }) => ({
    config: splashStore.appUpdateConfig,
    wasOffered: splashStore.shownNonMandatoryUpdatePopUp,
  }));
  const [isDue, setDue] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies(config): may bring another answer
  // biome-ignore lint/correctness/useExhaustiveDependencies(wasOffered): as above
  useEffect(() => {
    let isMounted = true;
    const ask = () =>
      import('@platform/update/offers')
        .then(({ hasOptionalUpdate }) => hasOptionalUpdate())
        // Without the code the next opening asks again.
        .then((answer) => isMounted && setDue(answer), noop);
    const timer = setTimeout(ask, isMenuOpen ? 0 : FIRST_LOOK);
    return () => {
      clearTimeout(timer);
      isMounted = false;
    };
  }, [config, wasOffered, isMenuOpen]);
  return isDue;
}
