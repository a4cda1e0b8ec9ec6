import { useShallowSelector } from '@app/store/rootStore';
import { noop } from '@platform/core/store';
import { useEffect, useState } from 'react';

/** Delay of the first check, so that it doesn't slow down the first screen. */
const FIRST_CHECK_DELAY_MS = 1000;

/**
 * Returns whether an update can be installed now. Also checks before the menu opens, so that the
 * offer is in the menu from the start and doesn't move the rows that the player is about to press.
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
    const check = () =>
      import('@platform/update/offers')
        .then(({ hasOptionalUpdate }) => hasOptionalUpdate())
        // If the code can't be loaded, the next opening of the menu tries again.
        .then((answer) => isMounted && setDue(answer), noop);
    const timer = setTimeout(check, isMenuOpen ? 0 : FIRST_CHECK_DELAY_MS);
    return () => {
      clearTimeout(timer);
      isMounted = false;
    };
  }, [config, wasOffered, isMenuOpen]);
  return isDue;
}
