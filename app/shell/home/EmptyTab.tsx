import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { View } from 'react-native';

/** Stands in a tab that no area has filled yet. */
export function EmptyTab() {
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Text fontSize={14} color={COLORS.White5}>
        Nothing here yet
      </Text>
    </View>
  );
}
