import { canOpenLink, openLink } from '@device/links/links';
import { openShareSheet } from '@device/links/share';
import { textsOf } from '@platform/config/languages';
import { getGameName, hostUrl } from '@platform/core/utils/build';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { FirebaseProvider } from '@platform/services/FirebaseProvider';
import { trackReferralInBothServices } from '../events';

/** `refereeNumber` can also be a name. Only a number can open the friend's chat directly. */
const MOBILE_NUMBER = /^\d{10}$/;

/**
 * Opens WhatsApp, or else the share sheet, with a message that reminds an invited friend to play.
 * Rejects if neither can be opened or the link can't be created.
 */
export async function sendFriendReminder(
  flag: 'inside' | 'outside',
  referrerId: string,
  refereeId: string,
  refereeNumber: string,
): Promise<void> {
  const details = { flag, userId_referer: referrerId, userId_referee: refereeId };
  trackReferralInBothServices('MY_EARNINGS_REFEREE_REMIND_CLICK', details);

  const link = await FirebaseProvider.generateDynamicLink(hostUrl());
  const template = getBrandName(textsOf('newReferral')('remindMeTxt'));
  const message = stringFormatting(template, [getGameName(), link]);

  const phone = MOBILE_NUMBER.test(refereeNumber) ? `&phone=+91${refereeNumber}` : '';
  const chat = `whatsapp://send?text=${message}${phone}`;
  await ((await canOpenLink(chat)) ? openLink(chat) : openShareSheet({ title: '', message }));
}
