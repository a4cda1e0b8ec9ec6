/*
 * Fills a tab that has no page in the app with the shared placeholder image and, below it, the
 * navigation code's message for missing pages.
 */
import { MISSING_PAGE_MESSAGE } from '@app/navigation/actions';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { EmptyPlaceholder } from './EmptyPlaceholder';

/** Tab whose page belongs to another system. */
export function EmptyTab() {
  return (
    <EmptyPlaceholder>
      <Text color={COLORS.White7} textAlign="center" style={{ marginTop: normalize(16) }}>
        {MISSING_PAGE_MESSAGE}
      </Text>
    </EmptyPlaceholder>
  );
}
