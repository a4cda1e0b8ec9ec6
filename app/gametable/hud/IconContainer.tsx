/*
 * Draws a picture as a button and hands the given `type` back to `onPress`, so that one handler
 * can serve several buttons.
 */
import type { PictureSource } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

interface Props<Type extends string> {
  imageSource: PictureSource;
  /**
   * Read out by screen readers, since the picture has no text.
   */
  label: string;
  /**
   * Shares its type parameter with `onPress`, so the compiler rejects a handler that does not
   * accept this value.
   */
  type: Type;
  onPress: (type: Type) => void;
}

/** A round button, as in the table's top row. */
export function IconContainer<Type extends string>({
  imageSource,
  label,
  type,
  onPress,
}: Props<Type>) {
  return (
    <TouchableView accessibilityLabel={label} hitSlop={normalize(4)} onPress={() => onPress(type)}>
      <Image source={imageSource} style={styles.picture} />
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  picture: { width: normalize(36), height: normalize(36) },
});
