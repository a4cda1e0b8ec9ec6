import { restartApp } from '@device/restart';
import type { DialogProps } from '@platform/core/area';
import { getNavigation } from '@platform/core/navigation';
import { BlurPopup } from '@platform/ui/BlurPopup';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, View } from 'react-native';
import { noticeStyles } from './noticeStyles';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    RESTART_MODAL: { message?: string; closable?: boolean };
  }
}

/** Something has changed that only a fresh start takes in. */
export default function RestartModal({ onClose, data }: DialogProps<'RESTART_MODAL'>) {
  const { message = 'Restart the app to continue', closable = false } = data;
  function leave(): void {
    if (closable) {
      onClose();
      const navigation = getNavigation();
      if (navigation?.canGoBack()) {
        navigation.goBack();
      }
    }
  }
  return (
    <BlurPopup closable={closable} onDismiss={leave}>
      <View style={noticeStyles.sheet}>
        <VXText color="#C1A4EC" style={noticeStyles.title} type={fontType.BC_12}>
          Quick update
        </VXText>
        <Image source={platformImages['update-check']} style={noticeStyles.picture} />
        <VXText style={noticeStyles.title} type={fontType.BC_20} weight={FONTS.semiBold}>
          Restart the App
        </VXText>
        <VXText color="#FFFFFFB3" style={noticeStyles.text} type={fontType.BC_14}>
          {message}
        </VXText>
        <GradientButtonWithLoader buttonLabel="Restart Now" onButtonPress={restartApp} />
      </View>
    </BlurPopup>
  );
}
