import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Glint } from './ShimmerView';

interface Props {
  /** Content of the tag. */
  tagText?: ReactNode;
  /** Background of the tag, by default a banner with pointed ends. */
  tagBgSvg?: ReactNode;
  /** Distance from the top of the tag to the top of the panel. */
  tagOffset?: number;
  showTag?: boolean;
  /** Colour of the border at the top of the panel. Further down the border fades out. */
  outlineStartColor?: string;
  /** Adds a line with a moving light at the bottom of the panel. */
  showShimmerLine?: boolean;
  children?: ReactNode;
}

/** Panel with a border, and a tag on its upper edge. */
export function TaggedView({
  tagText,
  tagBgSvg = <Banner />,
  tagOffset = normalize(12),
  showTag = true,
  outlineStartColor = '#F9C921',
  showShimmerLine = false,
  children,
}: Props) {
  return (
    <View style={{ marginTop: tagOffset }}>
      <View style={styles.frame}>
        <LinearGradient colors={[outlineStartColor, '#401276']} style={styles.outline} />
        <LinearGradient colors={['#43127D', PALETTE.background]} style={styles.panel}>
          {children}
        </LinearGradient>
        {showShimmerLine && (
          <View style={styles.line}>
            <Glint duration={4000} />
          </View>
        )}
      </View>
      {showTag && (
        <View style={[styles.tag, { top: -tagOffset }]}>
          {tagBgSvg}
          <View style={styles.tagText}>{tagText}</View>
          <View style={styles.glint}>
            <Glint opacity={0.8} duration={3000} isSoft />
          </View>
        </View>
      )}
    </View>
  );
}

function Banner() {
  return (
    <Svg width={normalize(154)} height={normalize(22)} viewBox="0 0 147 20">
      <Path d="M10 .5H137L146 10L137 19.5H10L1 10Z" fill="#42127C" stroke="#EBAA14" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: normalize(12), overflow: 'hidden' },
  // Only the top of the panel has a border, because further down it blends into the background.
  outline: { position: 'absolute', top: 0, left: 0, right: 0, height: normalize(60) },
  panel: { margin: 1, borderRadius: normalize(12), minHeight: normalize(100) },
  line: { height: 1, backgroundColor: '#F4B016' },
  tag: { position: 'absolute', alignSelf: 'center' },
  tagText: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Inside the border of the banner, and without its pointed ends.
  glint: {
    ...StyleSheet.absoluteFill,
    top: normalize(1),
    bottom: normalize(1),
    left: normalize(10),
    right: normalize(10),
    pointerEvents: 'none',
  },
});
