import { canOpenLink, openLink } from '@device/links/links';
import { openShareSheet } from '@device/links/share';
import { textsOf } from '@platform/config/languages';
import { getGameName, hostUrl } from '@platform/core/utils/build';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { FirebaseProvider } from '@platform/services/FirebaseProvider';
import { trackReferralInBothServices } from '../events';

/** A friend goes by his number or by a name; only the number opens his chat. */
const NUMBER = /^\d{10}$/;

/** Writes to a friend that he should play on; fails when nothing could be opened. */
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

  const phone = NUMBER.test(refereeNumber) ? `&phone=+91${refereeNumber}` : '';
  const chat = `whatsapp://send?text=${message}${phone}`;
  await ((await canOpenLink(chat)) ? openLink(chat) : openShareSheet({ title: '', message }));
}
