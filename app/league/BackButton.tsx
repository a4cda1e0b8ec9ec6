/*
 * Draws a round button that floats over a league screen and returns to the previous one. It takes
 * the navigation from the context, so it must be rendered inside a navigator.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

/** Back button at the top left. It needs a `backgroundColor` if the screen scrolls below it. */
export function BackButton({ backgroundColor }: { backgroundColor?: string }) {
  const navigation = useNavigation();
  return (
    <TouchableView
      accessibilityLabel="Back"
      hitSlop={8}
      onPress={() => navigation.goBack()}
      style={[styles.button, { backgroundColor }]}
    >
      <Image source={lobbyImages.backButton} width={normalize(18)} height={normalize(18)} />
    </TouchableView>
  );
}

/**
 * Absolute placement means that the button takes no room, so the content of the screen must leave
 * space for it. The `zIndex` keeps it above siblings that are drawn later. The radius of 18 is
 * half of 36, which makes a circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: normalize(7),
    left: normalize(7),
    width: normalize(36),
    height: normalize(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(18),
    zIndex: 1,
  },
});
