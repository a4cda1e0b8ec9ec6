/*
 * Puts a header with a back button above a web page, in a modal window.
 */
import { ModalWindow } from '@device/dialogs/ModalWindow';
import { WebPage } from '@device/views/WebPage';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/guide/MainView';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  visible: boolean;
  url: string;
  title: string;
  /**
   * Called by the header's back button and by the window's own `onBack`. Nothing here hides the
   * window, so the parent has to set `visible` to false.
   */
  onClose: () => void;
}

/** Shows a web page over the whole sign-in screen. */
export function CustomWebView({ visible, url, title, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalWindow visible={visible} onBack={onClose}>
      <View style={{ paddingTop: top, backgroundColor: COLORS.headerColor }}>
        <DefaultHeader onBackPressed={onClose} title={title} />
      </View>
      <WebPage title={title} url={url} />
    </ModalWindow>
  );
}
