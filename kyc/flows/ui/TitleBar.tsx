/*
 * Draws the top row of a screen, with a back button and a heading, and leaves the navigation
 * itself to the caller.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { StyleSheet, View } from 'react-native';

interface TitleBarProps {
  /**
   * Without a title, the row keeps its minimum height and the button stays at the left.
   */
  title?: string;
  /**
   * Nothing is closed here, so the caller has to leave the screen.
   */
  onBackPress: () => void;
}

export function TitleBar({ title, onBackPress }: TitleBarProps) {
  const { icons } = useTheme();
  return (
    <View style={styles.row}>
      <Icon
        accessibilityLabel="Back"
        hitSlopValue={12}
        onPress={onBackPress}
        src={icons.back}
        variant="s"
      />
      <Text accessibilityRole="header" style={styles.title} variant="h2Bold">
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(12),
    minHeight: responsivePX(56),
    paddingHorizontal: responsivePX(16),
  },
  title: { flex: 1 },
});
