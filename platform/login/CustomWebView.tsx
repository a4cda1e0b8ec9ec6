import { ModalWindow } from '@device/ModalWindow';
import { WebPage } from '@device/WebPage';
import { normalize } from '@platform/core/screen';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  visible: boolean;
  url: string;
  title: string;
  onClose: () => void;
}

/** A page over the whole sign-in; back, or a tap above it, returns there. */
export function CustomWebView({ visible, url, title, onClose }: Props) {
  return (
    <ModalWindow visible={visible} onBack={onClose}>
      <Pressable accessibilityLabel="Close" onPress={onClose} style={styles.backdrop} />
      <WebPage title={title} url={url} />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { height: normalize(48), backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
