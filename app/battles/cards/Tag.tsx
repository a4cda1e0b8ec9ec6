import type { Tag as TileTag } from '@app/protocol/lobby/httpSchema';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { View } from 'react-native';
import { TAG_TYPE } from '../vocabulary';
import { battleCardStyles } from './battleCardStyles';

export type TagInfo = Pick<TileTag, 'name' | 'bgColor' | 'textSize' | 'textColor'>;

/**
 * Returns the tag for the upper right corner of the card. If there are several, the last one
 * counts.
 */
export const cornerTag = (tags: readonly TileTag[]): TagInfo | undefined =>
  tags.findLast(({ type }) => type === TAG_TYPE.TOP_RIGHT);

export function Tag({ tagInfo }: { tagInfo: TagInfo }) {
  return (
    <View
      style={[battleCardStyles.cornerTag, { backgroundColor: tagInfo.bgColor || COLORS.Purple }]}
    >
      <Text
        fontSize={tagInfo.textSize || 11}
        weight="semibold"
        color={tagInfo.textColor || 'light'}
        numberOfLines={1}
      >
        {tagInfo.name}
      </Text>
    </View>
  );
}
