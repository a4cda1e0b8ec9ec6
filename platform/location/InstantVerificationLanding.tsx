/*
 * Invites the player to verify their address and leads them to the screen with the verification
 * methods. The user id and the bonus settings come from the store, and together they decide
 * whether the third benefit is a bonus or paid tournaments. The opener passes `source`, which goes
 * into the analytics event for the view. Both ways out, the cross and the continue button, run
 * through `close`, so a click is tracked before the dialog disappears.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { currentRoute, navigate } from '@platform/core/navigation';
import { addressRoutes } from '@platform/core/routes';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { stringFormatting } from '@platform/core/utils/text';
import { EventCategory, trackEngagementInBothServices } from '@platform/services/analytics/events';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { CustomModal } from '@platform/ui/CustomModal';
import { platformImages } from '@platform/ui/images';
import { PlatformLottieView } from '@platform/ui/PlatformLottieView';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useRef } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import stars from './stars.json';

/**
 * Merges this dialog into the shared `Dialogs` interface, which gives `data` its type in the props
 * below.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    /** `source` is the flow that needs a verified address. */
    INSTANT_ADDRESS_VERIFICATION: { source: string };
  }
}

const text = textsOf('instantAddressVerification');

/**
 * Returns whether the player is among the `percentage` of players who get a bonus. The last two
 * digits of the user id decide that.
 */
export function isRewardUser(userId: string, percentage?: number): boolean {
  // The remainder lies between 0 and 99 for a normal id, so a percentage of 30 selects the endings
  // 00 to 29. For example, id "481207" gives 7, and 7 < 30 is true, while "481230" gives 30 and is
  // false. With 100 every such id qualifies, and with 0 or no percentage none does. An id that is
  // not a number gives NaN, and the comparison is false.
  return Number(userId) % 100 < (percentage ?? 0);
}

function trackPopup(event: 'POPUP_VIEW' | 'POPUP_CLICKED', details: object): void {
  // The event name is put together from the fixed prefix and the argument, for example
  // "GOOGLE_FLOW_POPUP_VIEW". The spread passes on a copy, so the caller's object is not shared
  // with the tracking code.
  trackEngagementInBothServices(EventCategory.ADDRESS, `GOOGLE_FLOW_${event}`, { ...details });
}

/** Invites a player without a known address to verify it, and lists the benefits. */
export default function InstantVerificationLanding({
  onClose,
  data: { source },
}: DialogProps<'INSTANT_ADDRESS_VERIFICATION'>) {
  const { userId, instantAddress } = useSelector(({ authStore }: PlatformState) => authStore);
  // The percentage may be missing, which `isRewardUser` treats as 0. The amount falls back to 0 so
  // that the event, the caption and the next screen get a number.
  const { bonusToUserPercentage, bonusAmount = 0 } = instantAddress;
  const incentiveFlow = isRewardUser(userId, bonusToUserPercentage);
  // Holds the values of the first render. The view event describes what the player saw when the
  // dialog opened, and a later change in the store neither alters it nor sends it again.
  const atFirst = useRef({ incentiveFlow, source, incentiveAmount: bonusAmount });
  // `currentRoute()` is read inside the effect, so it names the route at the time the dialog
  // appears. The empty dependency list keeps this at one event per mount.
  useEffect(() => trackPopup('POPUP_VIEW', { ...atFirst.current, route: currentRoute() }), []);

  const close = (cta: 'cross' | 'continue') => {
    trackPopup('POPUP_CLICKED', { cta });
    onClose();
  };
  // The dialog closes before the navigation, so that it doesn't stay open over the new screen. The
  // parameters use the values of the latest render, not those kept in `atFirst`.
  const openVerification = () => {
    close('continue');
    const params = { isRewardUser: incentiveFlow, bonusAmount, userId };
    navigate(addressRoutes.INSTANT_VERIFICTION_METHODS, params);
  };
  return (
    <CustomModal
      alignAt="bottom"
      animationDuration={180}
      customContainerStyle={{ height: SCREEN_HEIGHT }}
      isDisplay
      isShowCloseButton
      onDone={() => close('cross')}
    >
      <View style={styles.card}>
        <Image source={platformImages.home_location} style={styles.picture} />
        <VXText style={styles.centred} type={fontType.BC_24} weight={FONTS.semiBold}>
          {text('landingPageHeader')}
        </VXText>
        <View style={styles.row}>
          <VXText color={PALETTE.dimmed}>{text('landingPageSubHeader1')}</VXText>
          <View style={styles.dot} />
          <VXText color={PALETTE.dimmed}>{text('landingPageSubHeader2')}</VXText>
        </View>
        <View style={styles.panel}>
          <VXText color={PALETTE.dimmed} style={styles.centred}>
            {text('letYouText')}
          </VXText>
          <View style={styles.row}>
            <Benefit picture={platformImages.add_cash} caption={text('addCash')} />
            <Benefit picture={platformImages.play_cash_game} caption={text('playGame')} />
            {incentiveFlow ? (
              <Benefit
                picture={platformImages.earn_bonus}
                caption={stringFormatting(text('earnBonus'), [bonusAmount])}
                shines
              />
            ) : (
              <Benefit picture={platformImages.tournament} caption={text('paidTournament')} />
            )}
          </View>
        </View>
        <GradientButtonWithLoader
          buttonLabel={text('continueText')}
          customButtonContainerStyle={styles.button}
          onButtonPress={openVerification}
        />
      </View>
    </CustomModal>
  );
}

interface BenefitProps {
  picture: ImageSourcePropType;
  caption: string;
  shines?: boolean;
}

/**
 * The animation is the last child and is positioned absolutely, so it is drawn over the picture
 * and caption without taking up space in the layout.
 */
function Benefit({ picture, caption, shines }: BenefitProps) {
  return (
    <View style={styles.benefit}>
      <Image source={picture} style={styles.benefitPicture} />
      <VXText style={styles.centred} type={fontType.BC_12}>
        {caption}
      </VXText>
      {shines && <PlatformLottieView autoPlay loop source={stars} style={styles.stars} />}
    </View>
  );
}

/**
 * `benefit` has `flex: 1`, which gives the three benefits equal widths in their row, however long
 * their captions are.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(24),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: PALETTE.sheet,
  },
  picture: { width: normalize(108), height: normalize(108) },
  centred: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: normalize(8) },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: PALETTE.dimmed },
  panel: {
    alignSelf: 'stretch',
    gap: normalize(12),
    padding: normalize(12),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
    backgroundColor: PALETTE.panel,
  },
  benefit: { flex: 1, alignItems: 'center', gap: normalize(8) },
  benefitPicture: { width: normalize(32), height: normalize(32) },
  stars: { ...StyleSheet.absoluteFill },
  button: { alignSelf: 'stretch' },
});
