import { NOT_HERE } from '@app/navigation/actions';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { RestingDie } from './RestingDie';

/** Tab whose page belongs to another system. */
export function EmptyTab() {
  return (
    <RestingDie>
      <Text color={COLORS.White7} textAlign="center" style={{ marginTop: normalize(16) }}>
        {NOT_HERE}
      </Text>
    </RestingDie>
  );
}
