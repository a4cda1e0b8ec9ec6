/*
 * Lays out a row with an optional back arrow, a title with an optional element beneath it, and an
 * optional element at the right end. Whether `goBack` is given decides both if the arrow is drawn
 * and where the left gap comes from. The arrow can also be used alone, and then takes its padding
 * and shape from the caller's `style`.
 */
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from './colors';
import { platformImages } from './images';
import { FONTS } from './theme';
import { RippleSurface } from './touchables';
import { Text } from './VXText';

/**
 * Extends the touchable area by 20 on each side without changing the layout, as the arrow image is
 * only `normalize(14)` wide.
 */
const BACK_BUTTON_HIT_SLOP = { top: 20, left: 20, right: 20, bottom: 20 } as const;

interface BackButtonProps {
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

export function BackButton({ onPress, style }: BackButtonProps) {
  return (
    <RippleSurface
      accessibilityLabel="Back"
      borderless
      hitSlop={BACK_BUTTON_HIT_SLOP}
      onPress={onPress}
      style={style}
    >
      <Image source={platformImages.backbutton} style={styles.arrow} />
    </RippleSurface>
  );
}

interface DefaultHeaderProps {
  /** Title of the screen. */
  pageNameCt?: ReactNode;
  /** Called by the back button. If missing, there is no back button. */
  goBack?: () => void;
  subComponent?: ReactNode;
  /** Shown at the right end of the header. */
  extraComponent?: ReactNode;
  /**
   * Applied after the header's own title style, so it wins where both set the same property.
   */
  titleStyle?: StyleProp<TextStyle>;
}

/** Header of the platform's screens. */
export function DefaultHeader({
  pageNameCt,
  goBack,
  subComponent,
  extraComponent,
  titleStyle,
}: DefaultHeaderProps) {
  return (
    <View role="banner" style={styles.bar}>
      <View style={[styles.start, !goBack && styles.withoutBack]}>
        {goBack && <BackButton onPress={goBack} style={styles.back} />}
        <View style={styles.titles}>
          <Text role="heading" style={[styles.title, titleStyle]}>
            {pageNameCt}
          </Text>
          {subComponent}
        </View>
      </View>
      {extraComponent}
    </View>
  );
}

/**
 * `bar` has no left padding, because the back button's padding or `withoutBack` supplies it.
 * `start` and `titles` can both shrink, so a long title gives way to `extraComponent`.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: normalize(16),
    backgroundColor: COLORS.BG,
  },
  start: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  withoutBack: { paddingLeft: normalize(16) },
  back: { padding: normalize(16), borderRadius: normalize(32) },
  arrow: { width: normalize(14), height: normalize(14), resizeMode: 'contain' },
  titles: { flexShrink: 1, paddingVertical: 16 },
  title: { fontFamily: FONTS.semiBold, fontSize: normalize(14), color: COLORS.white },
});
