/*
 * Provides the frame and the rows for the tables of a game's details. The frame puts a line
 * between its direct children without looking at what they are, and a row sets its label against
 * whatever it is given.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A framed list of rows with dividers. */
export function Panel({ children }: { children: ReactNode }) {
  // `Children.map` flattens arrays, so mapped rows get their own dividers: three rows have two. A
  // child that is `null` or `false` still counts, so a conditional row would leave its divider
  // behind.
  return (
    <LinearGradient colors={COLORS.missionGradient} style={styles.panel}>
      {Children.map(children, (row, index) => (
        <>
          {index > 0 && <View style={styles.divider} />}
          {row}
        </>
      ))}
    </LinearGradient>
  );
}

interface RowProps {
  label?: string;
  isStrong?: boolean;
  children?: ReactNode;
}

/**
 * The label takes the free width and pushes the content to the right edge. Without content the row
 * serves as a heading.
 */
export function Row({ label, isStrong = false, children }: RowProps) {
  return (
    <View style={styles.row}>
      <VXText
        color={isStrong ? COLORS.white : COLORS.white14}
        style={styles.label}
        type={fontType.BC_14}
        weight={isStrong ? FONTS.semiBold : FONTS.regular}
      >
        {label}
      </VXText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginTop: normalize(12),
    paddingHorizontal: normalize(14),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  divider: { height: 1, backgroundColor: COLORS.jacarta },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    minHeight: normalize(44),
    paddingVertical: normalize(8),
  },
  label: { flex: 1 },
});
