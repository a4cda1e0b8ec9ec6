import { ModalWindow } from '@device/dialogs/ModalWindow';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { CloseButton } from './CloseIcon';
import { COLORS } from './colors';
import { usePopupController, withWrap } from './popups';

interface BlurPopupProps {
  onDismiss?: () => void;
  /** Ignores the back button, so that only the close icon calls `onDismiss`. */
  handleBackPress?: boolean;
  closable?: boolean;
  children?: ReactNode;
}

function Popup({ onDismiss, handleBackPress, closable, children }: BlurPopupProps) {
  const { isAllowed } = usePopupController();
  return (
    <ModalWindow visible={isAllowed} onBack={handleBackPress ? undefined : onDismiss}>
      <Animated.View entering={FadeIn} style={[StyleSheet.absoluteFill, styles.veil]} />
      <Animated.View
        entering={SlideInDown.duration(600).withInitialValues({ originY: SCREEN_HEIGHT / 2 })}
        style={styles.content}
      >
        {closable && (
          <View style={styles.close}>
            <CloseButton onPress={onDismiss} />
          </View>
        )}
        {children}
      </Animated.View>
    </ModalWindow>
  );
}

/** Popup that slides up over a dark backdrop. A tap on the backdrop doesn't close it. */
export const BlurPopup = withWrap(Popup);

const styles = StyleSheet.create({
  veil: { backgroundColor: COLORS.modalBackdropDark },
  content: { flex: 1, justifyContent: 'flex-end' },
  close: { alignSelf: 'flex-end', marginRight: normalize(16), marginBottom: normalize(14) },
});
