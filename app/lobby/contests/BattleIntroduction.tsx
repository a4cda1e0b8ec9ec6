import { lobbyImages } from '@app/assets/images';
import { SheetClose } from '@app/ui/dialogs/SheetClose';
import { sheetEdge } from '@app/ui/dialogs/sheetEdge';
import { Image } from '@app/ui/Image';
import { ModalView } from '@app/ui/ModalView';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  onClose: () => void;
  points: readonly { title: string; desc: string }[];
  thumbnail: ReactNode;
  tagText?: string;
  children?: ReactNode;
}

/** Presents a new kind of battle: its picture, what speaks for it, and the way in. */
export function BattleIntroduction({ onClose, points, thumbnail, tagText, children }: Props) {
  return (
    <ModalView onBackdropPress={onClose} containerStyle={styles.sheet}>
      <View style={styles.thumbnail}>{thumbnail}</View>
      {tagText ? <IntroductionTag text={tagText} /> : null}
      <SheetClose onPress={onClose} />
      <View style={styles.content}>
        {points.map(({ title, desc }) => (
          <View key={title} style={styles.point}>
            <Image source={lobbyImages.roundTick} width={normalize(32)} height={normalize(32)} />
            <View style={styles.texts}>
              <Text fontSize={14} weight="medium" color={COLORS.White8}>
                {title}
              </Text>
              <Text color={COLORS.White5} style={styles.desc}>
                {desc}
              </Text>
            </View>
          </View>
        ))}
        {children}
      </View>
    </ModalView>
  );
}

/** Sits on the sheet's upper edge. */
function IntroductionTag({ text }: { text: string }) {
  return (
    <View style={styles.tagRow}>
      <LinearGradient colors={['#F9C921', '#C56401']} style={styles.tag}>
        <Text fontSize={14} weight="semibold" color="#170C29">
          {text}
        </Text>
        <ShimmerView
          height="100%"
          width="100%"
          color="transparent"
          duration={3000}
          opacity={0.84}
          containerStyle={styles.glint}
        />
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { ...sheetEdge, backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg },
  thumbnail: { alignItems: 'center' },
  tagRow: { position: 'absolute', top: -normalize(12), width: '100%', alignItems: 'center' },
  tag: {
    paddingHorizontal: normalize(14),
    paddingVertical: normalize(2),
    borderRadius: normalize(14),
    overflow: 'hidden',
  },
  glint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  content: { padding: normalize(24), paddingBottom: normalize(16), gap: normalize(12) },
  point: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(12),
    borderRadius: normalize(12),
    backgroundColor: '#00000026',
  },
  texts: { flexShrink: 1 },
  desc: { maxWidth: normalize(224) },
});
