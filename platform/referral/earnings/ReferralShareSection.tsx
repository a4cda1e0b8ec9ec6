/*
 * Draws the share buttons for one way to refer friends and sends their presses to a single share
 * function. The referral type picks the view: YouTube gets ExpandDetailsSection, WhatsApp gets one
 * button with a hint, and the other types get the social buttons. A press is first tracked in both
 * services, then handed to shareInvitation with the code from ReferralContext.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { getShareImage } from '@platform/core/actions/splash';
import { normalize } from '@platform/core/screen';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { fontType, VXText } from '@platform/ui/VXText';
import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackReferralInBothServices } from '../events';
import { type ShareMedium, shareInvitation } from '../invitation';
import { ReferralContext } from '../ReferralContext';
import { SocialButtons, WhatsAppButton } from '../shareButtons';
import { ExpandDetailsSection } from './ExpandDetailsSection';
import { REFER_TYPE, type ReferType } from './methods';

interface Props {
  referralType: ReferType;
  /** Position in the list of ways to refer friends, starting with 1. For analytics. */
  option: number;
}

export function ReferralShareSection({ referralType, option }: Props) {
  const { referralCode } = useContext(ReferralContext);
  // Dispatches the image request on mount, ahead of a press, because shareInvitation reads
  // shareImage from the splash store without waiting for it. The void makes the effect return
  // undefined, since React would take another return value as a cleanup function.
  useEffect(() => void dispatchAction(getShareImage()), []);

  function share(medium: ShareMedium): Promise<void> {
    // Read at press time from the store, so the event carries the current user without a
    // subscription here.
    const { userId } = getPlatformState().authStore;
    trackReferralInBothServices('MY_EARNINGS_5_WAYS', { userId, option, medium });
    return shareInvitation(medium, referralCode);
  }

  if (referralType === REFER_TYPE.YOUTUBE) {
    return <ExpandDetailsSection onSharePressed={share} />;
  }
  return (
    <View style={styles.row}>
      {referralType === REFER_TYPE.WHATSAPP ? (
        <>
          <WhatsAppButton onSharePressed={share} />
          <VXText color={PALETTE.quiet} type={fontType.BC_12}>
            {textsOf('newReferral')('click_to_share')}
          </VXText>
        </>
      ) : (
        <SocialButtons onSharePressed={share} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
});
