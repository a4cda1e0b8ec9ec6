import { normalize } from '@platform/core/screen';
import { Image } from '@platform/ui/Image';
import { platformImages } from '@platform/ui/images';
import { StyleSheet } from 'react-native';

/** Round profile image of a friend, or a default image if there is none. */
export function FriendPicture({ uri, size = 32 }: { uri?: string; size?: number }) {
  const side = normalize(size);
  return (
    <Image
      fallback={platformImages.defaultProfile}
      source={{ uri }}
      style={[styles.round, { width: side, height: side }]}
    />
  );
}

const styles = StyleSheet.create({ round: { borderRadius: normalize(32) } });
