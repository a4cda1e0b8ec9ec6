import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { RestingDie } from './RestingDie';

/** Says what a tab is for, until its area has filled it. */
export function EmptyTab({ purpose }: { purpose?: string }) {
  return (
    <RestingDie>
      <Text fontSize={16} weight="semibold" style={styles.title}>
        Coming soon
      </Text>
      <Text color={COLORS.White7} textAlign="center" style={styles.purpose}>
        {purpose}
      </Text>
    </RestingDie>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: normalize(16) },
  purpose: { marginTop: normalize(4), maxWidth: normalize(240) },
});
