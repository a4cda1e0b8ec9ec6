import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { stringFormatting } from '@platform/core/utils/text';
import { Image, StyleSheet, View } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { platformImages } from './images';
import { COLORS, FONTS } from './theme';
import { buttonType, VXButton } from './typedButtons';
import { fontType, VXText } from './VXText';

const text = textsOf('accessDenied');

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    ACCESS_DENIED: {
      /** The name of the feature. */
      type: string;
      goBack?: () => void;
    };
  }
}

/** Says that this build lacks a feature. */
export default function AccessDenied({ onClose, data }: DialogProps<'ACCESS_DENIED'>) {
  const leave = () => {
    onClose();
    data.goBack?.();
  };
  return (
    <BottomSheet closable onDismiss={leave} style={styles.sheet}>
      <View style={styles.content}>
        <Image source={platformImages['lock-restrict']} style={styles.lock} />
        <VXText type={fontType.BC_18} weight={FONTS.medium} style={styles.centred}>
          {stringFormatting(text('notAllowed'), [data.type])}
        </VXText>
        <VXText color={COLORS.white10} type={fontType.BC_14} style={styles.centred}>
          {text('description')}
        </VXText>
        <VXButton
          buttonType={buttonType.GREEN}
          containerStyle={styles.button}
          isEnabled
          onPress={leave}
          style={styles.label}
          text="Okay"
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: normalize(12),
    borderTopRightRadius: normalize(12),
    backgroundColor: '#2A1C42',
  },
  content: { alignItems: 'center', gap: normalize(12), padding: normalize(24) },
  lock: { width: normalize(64), height: normalize(64), resizeMode: 'contain' },
  centred: { textAlign: 'center' },
  button: {
    alignSelf: 'stretch',
    height: normalize(48),
    marginTop: normalize(12),
    borderRadius: normalize(10),
  },
  label: { fontFamily: FONTS.semiBold, fontSize: normalize(16) },
});
