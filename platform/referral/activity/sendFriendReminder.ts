import { canOpenLink, openLink } from '@device/links/links';
import { openShareSheet } from '@device/links/share';
import { textsOf } from '@platform/config/languages';
import { getGameName, hostUrl } from '@platform/core/utils/build';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { shareLink } from '@platform/services/shareLink';
import { trackReferralInBothServices } from '../events';

/** `refereeNumber` can also be a name. Only a number can open the friend's chat directly. */
const MOBILE_NUMBER = /^\d{10}$/;

/**
 * Opens WhatsApp, or else the share sheet, with a message that reminds an invited friend to play.
 * Shows an error if neither can be opened or the link can't be created. Returns whether one was
 * opened.
 */
export async function sendFriendReminder(
  flag: 'inside' | 'outside',
  referrerId: string,
  refereeId: string,
  refereeNumber: string,
): Promise<boolean> {
  const details = { flag, userId_referer: referrerId, userId_referee: refereeId };
  trackReferralInBothServices('MY_EARNINGS_REFEREE_REMIND_CLICK', details);

  return shareLink(hostUrl(), async (link) => {
    const template = getBrandName(textsOf('newReferral')('remindMeTxt'));
    const message = stringFormatting(template, [getGameName(), link]);

    const phone = MOBILE_NUMBER.test(refereeNumber) ? `&phone=+91${refereeNumber}` : '';
    const chat = `whatsapp://send?text=${encodeURIComponent(message)}${phone}`;
    await ((await canOpenLink(chat)) ? openLink(chat) : openShareSheet({ title: '', message }));
  });
}
