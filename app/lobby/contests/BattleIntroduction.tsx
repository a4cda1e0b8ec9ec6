/*
 * Lays out an introduction sheet from the top down: the thumbnail, an optional tag, the close
 * button, a row with a tick for each point, and then the caller's own content. It keeps no state.
 * Presses on the backdrop and on the close button both end in `onClose`, so the caller decides
 * what closing means.
 */
import { lobbyImages } from '@app/assets/images';
import { SheetClose } from '@app/ui/dialogs/SheetClose';
import { sheetEdge } from '@app/ui/dialogs/sheetEdge';
import { Image } from '@app/ui/Image';
import { ModalView } from '@app/ui/ModalView';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { TapBlocker } from '@device/dialogs/TapBlocker';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TagText } from '../dialogs/launch/TagText';

interface Props {
  onClose: () => void;
  /**
   * The title doubles as the React key of its row, so titles must differ within one list. An empty
   * list leaves just `children` in the content area.
   */
  points: readonly { title: string; desc: string }[];
  thumbnail: ReactNode;
  /**
   * Missing or empty means no tag.
   */
  tagText?: string;
  children?: ReactNode;
}

/**
 * Bottom sheet that introduces a new kind of battle: an image, its advantages, and the buttons in
 * `children`.
 */
export function BattleIntroduction({ onClose, points, thumbnail, tagText, children }: Props) {
  // `TapBlocker` comes last in the content because later siblings lie above earlier ones in React
  // Native. Placed first, it would lie below the points and the buttons.
  return (
    <ModalView onBackdropPress={onClose} containerStyle={styles.sheet}>
      <View style={styles.thumbnail}>{thumbnail}</View>
      {tagText ? <TagText tagText={tagText} /> : null}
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
        <TapBlocker blocks="earlyTaps" />
      </View>
    </ModalView>
  );
}

/**
 * `borderTopWidth` has to follow the spread of `sheetEdge`, or a top border from there would win.
 */
const styles = StyleSheet.create({
  // No border at the top, because the thumbnail has its own.
  sheet: {
    ...sheetEdge,
    borderTopWidth: 0,
    backgroundColor: DEFAULT_GAME_TABLE_THEME.bottomUpModal.bg,
  },
  thumbnail: { alignItems: 'center' },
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
