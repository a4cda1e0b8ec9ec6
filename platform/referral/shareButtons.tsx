import { textsOf } from '@platform/config/languages';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { SHARE_TYPE } from '@platform/core/sharing';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { type Gradient, Lacquer } from '@platform/ui/Lacquer';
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

/** Three round buttons and the wide one fill a row. */
const FREE_WIDTH = SCREEN_WIDTH - normalize(112);
const SIDE = FREE_WIDTH / 5.8;

interface Props {
  icon: ImageSourcePropType;
  type: ShareMedium;
  /** A share that fails stays without a word. */
  onSharePressed: (type: ShareMedium) => Promise<void>;
}

/** Making the invitation takes a while; until it is on its way, further presses are dropped. */
export const useShare = ({ type, onSharePressed }: Pick<Props, 'type' | 'onSharePressed'>) =>
  useSlowPress(() => onSharePressed(type).catch(() => {}));

interface SocialButtonProps extends Props {
  label: string;
  color: string;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

function SocialButton({ label, color, containerStyle, iconStyle, ...props }: SocialButtonProps) {
  const { isBusy, press } = useShare(props);
  const box = [styles.round, containerStyle, isBusy && styles.busy];
  return (
    <RippleSurface
      accessibilityLabel={label}
      aria-busy={isBusy}
      borderless
      onPress={press}
      style={box}
    >
      <Lacquer buttonStyle={box} colors={[color, color]} />
      <Image source={props.icon} style={[styles.icon, iconStyle]} />
    </RippleSurface>
  );
}

interface AnimatedSocialButtonProps extends Props {
  text: string;
  colors: Gradient;
}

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
      <Lacquer buttonStyle={styles.wide} colors={colors} />
      <Image source={props.icon} style={styles.wideIcon} />
      <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
        {text}
      </VXText>
    </RippleSurface>
  );
}

/** Everywhere but WhatsApp, which has a button of its own. */
export function SocialButtons({ onSharePressed }: Pick<Props, 'onSharePressed'>) {
  return SOCIAL.map((button) => (
    <SocialButton key={button.type} {...button} onSharePressed={onSharePressed} />
  ));
}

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

const centred = { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  round: { ...centred, width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
  icon: { width: normalize(22), height: normalize(22), resizeMode: 'contain' },
  wide: {
    ...centred,
    flexDirection: 'row',
    gap: normalize(6),
    width: FREE_WIDTH / 2,
    height: SIDE,
    borderRadius: normalize(80),
  },
  busy: { opacity: 0.6 },
  wideIcon: { width: SIDE - normalize(18), height: SIDE - normalize(18), resizeMode: 'contain' },
});
