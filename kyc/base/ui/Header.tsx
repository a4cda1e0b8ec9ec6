/*
 * Lays out a row with a back icon, a centred title and optional content at the right end.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon } from './Icon';
import { Text } from './Text';

export interface HeaderProps {
  onBackPress?: () => void;
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** Shown after the title. */
  children?: ReactNode;
}

/**
 * The back icon gets a function even without `onBackPress`, since `Icon` is a plain image
 * otherwise. A press then does nothing.
 */
export function Header({ onBackPress, title, style, children }: HeaderProps) {
  const { colors, icons } = useTheme();
  return (
    <View style={[styles.row, { backgroundColor: colors.background }, style]}>
      <Icon
        accessibilityLabel="Back"
        hitSlopValue={12}
        onPress={() => onBackPress?.()}
        src={icons.back}
        variant="s"
      />
      <Text accessibilityRole="header" style={styles.title} variant="h2Bold">
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * The title takes the width left by the icon and the children, so it is centred in that space, not
 * on the screen.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    paddingHorizontal: responsivePX(16),
    paddingVertical: responsivePX(12),
  },
  title: { flex: 1, textAlign: 'center' },
});
