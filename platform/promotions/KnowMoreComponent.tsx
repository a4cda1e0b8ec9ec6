/*
 * Draws a notice from the data it is given and leaves out the title, text or table if there is
 * none. It keeps no state, and its button calls `onClose`, so the parent decides when it
 * disappears.
 */
import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { PrimaryGradientButton } from '@platform/ui/buttons';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { DCSLogo, TextWithLogo } from '@platform/ui/TextWithLogo';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noticeStyles } from './noticeStyles';

/**
 * With no field set, the logo and the button remain.
 */
interface KnowMoreData {
  imageUri?: string;
  title?: string;
  /** Each "#dc#" is replaced by the logo of the discount credits. */
  subTitle?: string;
  /**
   * An empty array still draws the bordered box, so leave out both `tableHeader` and `tableData`
   * to get no table. The texts serve as React keys and have to differ from each other.
   */
  tableHeader?: readonly { text: string; showDcsIcon?: boolean }[];
  /**
   * One inner array per row. Cells share the width equally, so a row needs as many entries as the
   * header to line up with it. A row's key is its joined `data`, such as "10,5%" for the cells 10
   * and "5%", so two rows must not have the same values, even if their `subData` differs.
   */
  tableData?: readonly (readonly { data: string | number; subData?: string }[])[];
}

/** Explains an offer with an image, a text and, if there is data for it, a table. */
export function KnowMoreComponent({
  knowMoreData: { imageUri, title, subTitle, tableHeader, tableData },
  onClose,
}: {
  knowMoreData: KnowMoreData;
  onClose: () => void;
}) {
  // An empty `imageUri` falls back to the logo too.
  const picture = imageUri ? { uri: imageUri } : platformImages.dcLogo;
  return (
    <View style={noticeStyles.sheet}>
      <View style={styles.row}>
        <View style={styles.ray} />
        <Image source={picture} style={styles.picture} />
        <View style={[styles.ray, { transform: [{ scaleX: -1 }] }]} />
      </View>
      {title ? (
        <VXText style={noticeStyles.title} type={fontType.BC_20} weight={FONTS.semiBold}>
          {title}
        </VXText>
      ) : null}
      {subTitle ? (
        <TextWithLogo text={subTitle} textStyle={noticeStyles.text} type={fontType.BC_14} />
      ) : null}
      {(tableHeader || tableData) && (
        <ScrollView style={styles.table}>
          <View style={styles.line}>
            {tableHeader?.map(({ text, showDcsIcon }) => (
              <View key={text} style={styles.cell}>
                <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
                  {text}
                </VXText>
                {showDcsIcon && <DCSLogo />}
              </View>
            ))}
          </View>
          {tableData?.map((cells) => (
            <View key={cells.map(({ data }) => data).join()} style={styles.line}>
              {cells.map(({ data, subData }) => (
                <VXText key={`${data}${subData}`} style={styles.cell} type={fontType.BC_12}>
                  {subData ? `${data} ${subData}` : data}
                </VXText>
              ))}
            </View>
          ))}
        </ScrollView>
      )}
      <PrimaryGradientButton buttonLabel="Okay" onButtonPress={onClose} />
    </View>
  );
}

/**
 * The table takes up to 34% of the screen height, which is 272 of 800, and scrolls beyond that, so
 * a long one doesn't push the button away. `cell` is a row so that the logo stands beside the
 * header text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: normalize(12) },
  ray: { flex: 1, height: 1, backgroundColor: PALETTE.gold },
  picture: { width: normalize(64), height: normalize(64), resizeMode: 'contain' },
  table: {
    maxHeight: SCREEN_HEIGHT * 0.34,
    marginBottom: normalize(16),
    borderWidth: 1,
    borderColor: PALETTE.line,
    borderRadius: normalize(10),
  },
  line: { flexDirection: 'row', borderBottomWidth: 1, borderColor: PALETTE.line },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: normalize(12) },
});
