import { ModalWindow } from '@device/ModalWindow';
import { WebPage } from '@device/WebPage';
import { normalize } from '@platform/core/screen';
import { CloseButton } from '@platform/ui/CloseIcon';
import { COLORS } from '@platform/ui/theme';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  visible: boolean;
  url: string;
  title: string;
  onClose: () => void;
}

/** A page over the whole sign-in. */
export function CustomWebView({ visible, url, title, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalWindow visible={visible} onBack={onClose}>
      <View style={[styles.bar, { marginTop: top }]}>
        <CloseButton onPress={onClose} />
      </View>
      <WebPage title={title} url={url} />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'flex-end',
    padding: normalize(8),
    backgroundColor: COLORS.BG,
  },
});
