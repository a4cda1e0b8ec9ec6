/*
 * Renders the card from which a player copies or shares a referral code. The code comes from
 * ReferralContext, while the title and description come from the socialConfig prop. CopyCode only
 * displays the code and reports presses; the copying, tracking and toast happen in the card
 * itself. ShareSection gets no props because it reads the same context. InfoSection and CopyCode
 * both adapt to one module-level flag, worked out when the module loads, so a later change of the
 * screen height doesn't alter the layout.
 */
import { copyToClipboard } from '@device/links/clipboard';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { getShareImage } from '@platform/core/actions/splash';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { getBrandName } from '@platform/core/utils/text';
import { sendCTEvent } from '@platform/services/analytics/events';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardBackground } from '../CardBackground';
import type { ReferralConfig } from '../config';
import { ReferralEventsCT, trackReferral } from '../events';
import { ReferralContext } from '../ReferralContext';
import { ShareSection } from './ShareSection';

const text = textsOf('referAndEarn');

/** True if the screen is too low for the complete card. */
const isSmallerDevice = SCREEN_HEIGHT <= 550;

/** Shows the player's referral code, with buttons to copy and to share it. */
export function ReferInfoCard({ socialConfig }: { socialConfig?: ReferralConfig['social'] }) {
  const { referralCode } = useContext(ReferralContext);
  // The empty dependency list requests the share image after mounting and not on later renders.
  // The void operator discards the result of the dispatch, because React accepts only a cleanup
  // function or undefined from an effect.
  useEffect(() => void dispatchAction(getShareImage()), []);

  // Both events go out before the clipboard is written, so they count presses. The toast waits for
  // the write to resolve and doesn't appear if it rejects.
  async function copy(): Promise<void> {
    // Reading the store at the time of the press gives the current user id without subscribing the
    // card to authStore.
    const { userId } = getPlatformState().authStore;
    sendCTEvent(ReferralEventsCT.REFERRAL_CODE_COPY, { userId });
    trackReferral('MPF_REFERRAL_CODE_COPY');
    await copyToClipboard(referralCode);
    showToastMessage(textsOf('inviteFriends')('copyClipboard'));
  }

  // The optional chaining lets the card render without socialConfig. In that case getBrandName is
  // called with undefined.
  return (
    <CardBackground>
      <InfoSection title={socialConfig?.title} desc={getBrandName(socialConfig?.desc)} />
      <CopyCode code={referralCode} onCopyPressed={() => void copy()} />
      <ShareSection />
    </CardBackground>
  );
}

/**
 * On a low screen the description is left out and the picture moves up. The limit is inclusive: a
 * height of 550 gives the small layout, 551 the complete one.
 */
function InfoSection({ title, desc }: ReferralConfig['social']) {
  return (
    <View style={[styles.info, isSmallerDevice && styles.smallInfo]}>
      <View style={styles.words}>
        <TextWithLogo
          text={title}
          textStyle={styles.title}
          type={fontType.BC_18}
          weight={FONTS.semiBold}
        />
        {!isSmallerDevice && (
          <TextWithLogo
            logoStyle={styles.logo}
            text={desc}
            textColor={PALETTE.quiet}
            textStyle={styles.desc}
            type={fontType.BC_12}
          />
        )}
      </View>
      <Image
        source={{ uri: CdnImages.referCardIcon }}
        style={[styles.picture, isSmallerDevice && styles.raised]}
      />
    </View>
  );
}

/**
 * A long code shrinks to stay on one line instead of wrapping or pushing the button aside. The
 * capitals come from the style alone: a code "rara7Kq2" is displayed as "RARA7KQ2", but the
 * clipboard receives it as stored.
 */
function CopyCode({ code, onCopyPressed }: { code: string; onCopyPressed: () => void }) {
  return (
    <View style={[styles.code, isSmallerDevice && styles.smallCode]}>
      <VXText color={PALETTE.quiet} style={styles.codeLabel} type={fontType.BC_10}>
        {text('referTitle').toUpperCase()}
      </VXText>
      <VXText
        adjustsFontSizeToFit
        numberOfLines={1}
        style={styles.codeText}
        type={fontType.BC_18}
        weight={FONTS.bold}
      >
        {code}
      </VXText>
      <RippleSurface accessibilityLabel={text('copy')} onPress={onCopyPressed} style={styles.copy}>
        <ButtonBackground buttonStyle={styles.copy} colors={['#FFFFFF', '#FFFFFF']} />
        <VXText color={PALETTE.ink} type={fontType.BC_14} weight={FONTS.semiBold}>
          {text('copy')}
        </VXText>
      </RippleSurface>
    </View>
  );
}

/**
 * The negative margins save height on low screens. With the picture as the tallest item, the code
 * row normally starts at 12 + 110 + 8 = 130 units before normalizing; in the small layout it
 * starts at 12 + 110 - 10 - 40 + 8 = 80. The row then overlaps the bottom of the picture and is
 * drawn over it, because it is rendered later.
 */
const styles = StyleSheet.create({
  info: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: normalize(12),
    paddingLeft: normalize(16),
    paddingRight: normalize(6),
  },
  smallInfo: { marginBottom: -normalize(40) },
  words: { flex: 1, gap: normalize(4) },
  title: { lineHeight: normalize(26) },
  desc: { lineHeight: normalize(18) },
  logo: { width: normalize(14), height: normalize(14), transform: [{ translateY: normalize(2) }] },
  picture: { width: normalize(110), height: normalize(110), resizeMode: 'contain' },
  raised: { marginTop: -normalize(10) },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    marginTop: normalize(8),
    marginHorizontal: normalize(16),
    marginBottom: normalize(20),
    padding: normalize(6),
    paddingLeft: normalize(14),
    borderRadius: normalize(10),
    backgroundColor: '#1E0F38',
  },
  smallCode: { marginBottom: normalize(10) },
  codeLabel: {
    paddingRight: normalize(14),
    borderRightWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.2)',
    letterSpacing: 0.5,
    lineHeight: normalize(14),
  },
  codeText: { flex: 1, letterSpacing: 1.2, textAlign: 'center', textTransform: 'uppercase' },
  copy: {
    alignItems: 'center',
    justifyContent: 'center',
    height: normalize(36),
    paddingHorizontal: normalize(16),
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
});
