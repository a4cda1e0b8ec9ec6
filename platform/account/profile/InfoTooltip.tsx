/*
 * Draws a small info icon, with an optional title before it, that opens a text box above itself.
 * One boolean decides whether the box exists. While it is open, an invisible pressable in a
 * `ModalWindow` covers the area and takes the next press, which closes the box, as does `onBack`.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { fontType, VXText } from '@platform/ui/VXText';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

interface Props {
  info: string;
  /** Text before the icon. */
  title?: string;
  /**
   * Colours only the icon; the title keeps the default text colour.
   */
  tint?: string;
}

/** Info icon that shows a text above itself. The next press anywhere hides the text. */
export function InfoTooltip({ info, title, tint = COLORS.white }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The box stays outside the modal, so its position is relative to the icon. The covering
  // pressable carries `info` as its label, which lets a screen reader announce the text.
  return (
    <View>
      <Pressable
        accessibilityLabel={title ?? 'What is this?'}
        accessibilityRole="button"
        aria-expanded={isOpen}
        hitSlop={normalize(10)}
        onPress={() => setOpen(true)}
        style={styles.row}
      >
        {title ? <VXText type={fontType.BC_12}>{title}</VXText> : null}
        <LineIcon color={tint} name="info-circle" size={normalize(14)} />
      </Pressable>
      {isOpen && (
        <>
          <View style={styles.box}>
            <VXText style={styles.text} type={fontType.BC_10}>
              {info}
            </VXText>
          </View>
          <ModalWindow onBack={close}>
            <Pressable accessibilityLabel={info} onPress={close} style={StyleSheet.absoluteFill} />
          </ModalWindow>
        </>
      )}
    </View>
  );
}

/**
 * The box is positioned absolutely and so moves no neighbours, but an ancestor that clips its
 * content cuts it off. It spans from 110 left of the row's start to 80 right of it (190 - 110).
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  box: {
    position: 'absolute',
    bottom: normalize(20),
    left: -normalize(110),
    width: normalize(190),
    padding: normalize(8),
    borderRadius: normalize(8),
    backgroundColor: COLORS.black1,
  },
  text: { textAlign: 'center' },
});
