/*
 * Draws the tabs for the variants of a game and an information line below them. The component
 * keeps no selection: the parent passes the selected value in and learns of each press through the
 * callback. Without variants, only the information line is left.
 */
import { languagesJson } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import type { Variant } from './variants';

/**
 * If no item has `selectedValue`, all the tabs look unselected.
 */
interface Props {
  items: readonly Variant[];
  selectedValue: number;
  /** Called for each press, also on the selected tab, which then reloads its games. */
  onChangeValue: (value: number) => void;
}

export function VariantTabs({ items, selectedValue, onChangeValue }: Props) {
  return (
    <>
      {items.length > 0 && (
        <View role="tablist" style={styles.tabs}>
          {items.map(({ label, value }) => {
            // `value` both marks the selection and is the React key, so it must be unique among
            // the items.
            const isSelected = value === selectedValue;
            // The bar is part of each tab and only gets its colour when selected, so the labels
            // don't move when the selection changes.
            return (
              <RippleSurface
                key={value}
                accessibilityLabel={label}
                accessibilityRole="tab"
                aria-selected={isSelected}
                onPress={() => onChangeValue(value)}
                style={styles.tab}
              >
                <VXText
                  style={!isSelected && styles.resting}
                  type={fontType.BC_14}
                  weight={isSelected ? FONTS.semiBold : FONTS.regular}
                >
                  {label}
                </VXText>
                <View style={[styles.bar, isSelected && styles.selectedBar]} />
              </RippleSurface>
            );
          })}
        </View>
      )}
      <View style={styles.info}>
        <LineIcon color={COLORS.white14} name="info-circle" size={normalize(14)} />
        <VXText color={COLORS.white14} type={fontType.BC_11}>
          {languagesJson.getValue('myGamesData', 'infoMessage')}
        </VXText>
      </View>
    </>
  );
}

/**
 * `flex: 1` gives the tabs equal widths whatever their labels are. The height of the bar belongs
 * to `bar` and not to `selectedBar`, which reserves the space in the unselected tabs too.
 */
const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    marginHorizontal: normalize(16),
    borderBottomWidth: 1,
    borderColor: COLORS.jacarta,
  },
  tab: { flex: 1, alignItems: 'center', paddingTop: normalize(12) },
  resting: { opacity: 0.6 },
  bar: { alignSelf: 'stretch', height: normalize(3), marginTop: normalize(9) },
  selectedBar: { borderRadius: normalize(2), backgroundColor: COLORS.white },
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(12),
  },
});
