import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';

/** Stands in a tab that no area has filled yet. */
export function EmptyTab() {
  return (
    <Column flex gravity="center" contentGravity="center" gap={normalize(16)}>
      <Image source={lobbyImages.emptyTab} width={normalize(96)} height={normalize(96)} />
      <Text fontSize={14} color={COLORS.White7}>
        Nothing here yet
      </Text>
    </Column>
  );
}
