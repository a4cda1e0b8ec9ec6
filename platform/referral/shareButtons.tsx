/*
 * Draws the buttons that share an invitation: a round icon button for each entry of `SOCIAL`, and
 * a wide one with text for WhatsApp. A press goes through `useShare` to the parent's
 * `onSharePressed`, which gets only the medium and does the sharing itself. Each button calls the
 * hook for itself and dims while its `isBusy` is set. All sizes follow from the screen width, so
 * that the buttons scale together.
 */
import { textsOf } from '@platform/config/languages';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { SHARE_TYPE } from '@platform/core/sharing';
import { ButtonBackground, type Gradient } from '@platform/ui/ButtonBackground';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import type { ShareMedium } from './invitation';

/** Width for the buttons of a row: three round ones and a wide one, without the gaps. */
const BUTTONS_WIDTH = SCREEN_WIDTH - normalize(112);
/**
 * With 290 for `BUTTONS_WIDTH`, a round button measures 50, and the wide one is 145 wide and 50
 * high.
 */
const BUTTON_SIZE = BUTTONS_WIDTH / 5.8;

interface Props {
  icon: ImageSourcePropType;
  type: ShareMedium;
  onSharePressed: (type: ShareMedium) => Promise<void>;
}

/** Returns a press handler that ignores further presses while the invitation is prepared. */
export const useShare = ({ type, onSharePressed }: Pick<Props, 'type' | 'onSharePressed'>) =>
  useSlowPress(() => onSharePressed(type));

interface SocialButtonProps extends Props {
  label: string;
  /**
   * A single colour. It is passed twice as a gradient, because `ButtonBackground` takes a
   * gradient, and so gives a plain surface.
   */
  color: string;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

function SocialButton({ label, color, containerStyle, iconStyle, ...props }: SocialButtonProps) {
  const { isBusy, press } = useShare(props);
  // Later styles win, so `containerStyle` can change the round shape, and the busy style comes
  // last. React Native ignores the `false` that stands here while the button isn't busy. The
  // background gets the same list and so keeps the shape of the surface.
  const box = [styles.round, containerStyle, isBusy && styles.busy];
  return (
    <RippleSurface
      accessibilityLabel={label}
      aria-busy={isBusy}
      borderless
      onPress={press}
      style={box}
    >
      <ButtonBackground buttonStyle={box} colors={[color, color]} />
      <Image source={props.icon} style={[styles.icon, iconStyle]} />
    </RippleSurface>
  );
}

interface AnimatedSocialButtonProps extends Props {
  text: string;
  colors: Gradient;
}

/**
 * The background gets the shape without the busy style: the opacity of the surface already fades
 * everything drawn inside it.
 */
function AnimatedSocialButton({ text, colors, ...props }: AnimatedSocialButtonProps) {
  const { isBusy, press } = useShare(props);
  return (
    <RippleSurface
      accessibilityLabel={text}
      aria-busy={isBusy}
      borderless
      onPress={press}
      style={[styles.wide, isBusy && styles.busy]}
    >
      <ButtonBackground buttonStyle={styles.wide} colors={colors} />
      <Image source={props.icon} style={styles.wideIcon} />
      <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
        {text}
      </VXText>
    </RippleSurface>
  );
}

/** Buttons for Facebook, Telegram and the system's share sheet. */
export function SocialButtons({ onSharePressed }: Pick<Props, 'onSharePressed'>) {
  // `SOCIAL` is declared further down, which works because this runs only when the component is
  // drawn, after the whole module has been evaluated. The buttons come without a wrapper, so the
  // parent's layout places them. Their types serve as keys and must differ.
  return SOCIAL.map((button) => (
    <SocialButton key={button.type} {...button} onSharePressed={onSharePressed} />
  ));
}

/**
 * The order here is the order on the screen. `BUTTONS_WIDTH` counts on three round buttons, so
 * another entry also needs new sizes.
 */
const SOCIAL = [
  {
    type: SHARE_TYPE.FACEBOOK,
    label: 'Facebook',
    icon: platformImages.fb_share,
    color: COLORS.blue16,
  },
  {
    type: SHARE_TYPE.TELEGRAM,
    label: 'Telegram',
    icon: platformImages.telegram_share,
    color: COLORS.blue17,
  },
  {
    type: SHARE_TYPE.NORMAL,
    label: 'Share',
    icon: platformImages.referral_share,
    color: COLORS.white4,
  },
] as const;

export function WhatsAppButton({ onSharePressed }: Pick<Props, 'onSharePressed'>) {
  return (
    <AnimatedSocialButton
      colors={[COLORS.green17, COLORS.green18]}
      icon={platformImages.whatsapp_icon}
      onSharePressed={onSharePressed}
      text={textsOf('createContestSuccessModal')('WhatsApp')}
      type={SHARE_TYPE.WHATSAPP}
    />
  );
}

/**
 * `overflow` cuts the background off at the rounded corners. `as const` keeps words such as
 * 'center' as literal types; as plain strings they wouldn't fit the style types after the spread.
 */
const centred = { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } as const;

/**
 * A radius of half the size makes the round buttons circles, for example 25 for a size of 50.
 */
const styles = StyleSheet.create({
  round: { ...centred, width: BUTTON_SIZE, height: BUTTON_SIZE, borderRadius: BUTTON_SIZE / 2 },
  icon: { width: normalize(22), height: normalize(22), resizeMode: 'contain' },
  wide: {
    ...centred,
    flexDirection: 'row',
    gap: normalize(6),
    width: BUTTONS_WIDTH / 2,
    height: BUTTON_SIZE,
    borderRadius: normalize(80),
  },
  busy: { opacity: 0.6 },
  wideIcon: {
    width: BUTTON_SIZE - normalize(18),
    height: BUTTON_SIZE - normalize(18),
    resizeMode: 'contain',
  },
});
