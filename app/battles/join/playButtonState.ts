import { DEFAULT } from '@app/config/texts';
import type { ButtonType } from '@app/ui/buttonColors';
import { COLORS } from '@app/ui/theme';
import { roundTo2 } from '@platform/core/utils/format';

export type ButtonContentName = 'limitReached' | 'instantRequested' | 'requestInstant' | 'standard';

export interface PlayButtonState {
  freeLimitReached: boolean;
  isInstantContest: boolean;
  enableInstantButton: boolean;
  searchActiveOnCurrentTemplate: boolean;
  /**
   * The server's status text for the battle, or null. Any text hides the button that requests an
   * instant match.
   */
  templateStatus: string | null;
  isScheduled: boolean;
  isLive: boolean;
}

export function chooseButtonContent(facts: PlayButtonState): ButtonContentName {
  if (facts.freeLimitReached) {
    return 'limitReached';
  }
  if (facts.isInstantContest && facts.enableInstantButton) {
    if (facts.searchActiveOnCurrentTemplate) {
      return 'instantRequested';
    }
    if (!facts.templateStatus && (facts.isLive || !facts.isScheduled)) {
      return 'requestInstant';
    }
  }
  return 'standard';
}

export function priceLabel(entryValue: number, textPrefix = ''): string {
  return entryValue ? `${textPrefix}₹${roundTo2(entryValue)}` : DEFAULT.free;
}

export function buttonAppearance(
  isLive: boolean,
  sufficientBalance: boolean,
): { type: ButtonType; textColor: string } {
  if (!isLive) {
    return { type: 'GRAY', textColor: COLORS.Night80 };
  }
  return sufficientBalance
    ? { type: 'GREEN', textColor: COLORS.White }
    : { type: 'YELLOW', textColor: COLORS.Black };
}
