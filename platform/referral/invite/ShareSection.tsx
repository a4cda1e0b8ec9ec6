/*
 * Connects the share buttons with the invitation flow. Whichever button is pressed, one handler
 * receives its medium, tracks the press and passes the referral code from the context to
 * shareInvitation.
 */
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { setUserProperties } from '@platform/services/analytics/tracking';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { trackReferral, trackReferralInBothServices } from '../events';
import { type ShareMedium, shareInvitation } from '../invitation';
import { ReferralContext } from '../ReferralContext';
import { SocialButtons, WhatsAppButton } from '../shareButtons';

/** Buttons that share an invitation in other apps. */
export function ShareSection() {
  const { referralCode, totalReferral, totalEarnings } = useContext(ReferralContext);

  // INVITE_FRIEND is sent before the sharing starts, but SHARED_REFERRAL_LINK only when
  // shareInvitation runs the callback, so the two counts can differ. The totals in the callback
  // are those of the render in which the button was pressed.
  function share(medium: ShareMedium): Promise<void> {
    const { userId } = getPlatformState().authStore;
    trackReferralInBothServices('INVITE_FRIEND', { userId, medium });
    return shareInvitation(medium, referralCode, () => {
      setUserProperties({ lifetimeReferrals: totalReferral, lifetimeEarnings: totalEarnings });
      trackReferral('SHARED_REFERRAL_LINK', { sharedVia: medium });
    });
  }

  return (
    <View style={styles.row}>
      <SocialButtons onSharePressed={share} />
      <WhatsAppButton onSharePressed={share} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: normalize(10),
    paddingHorizontal: normalize(16),
    borderBottomLeftRadius: normalize(9),
    borderBottomRightRadius: normalize(9),
    backgroundColor: 'rgba(23, 12, 41, 0.35)',
  },
});
