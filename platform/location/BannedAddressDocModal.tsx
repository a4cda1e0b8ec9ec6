/*
 * Tells the player that cash games are banned in the state of their address document.
 * `handleAddressNavigation` opens the dialog when the phone's location is valid but the address is
 * restricted, and passes no data, so the address is read from the store here. Opening it sends one
 * analytics event with the address fields. The button and a dismissal of the sheet take the same
 * way out, which also leaves the screen underneath.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { DialogProps } from '@platform/core/area';
import { getNavigation } from '@platform/core/navigation';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, trackCategoryInBothServices } from '@platform/services/analytics/events';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { COLORS } from '@platform/ui/colors';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleGradientButton } from '@platform/ui/typedButtons';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

/**
 * Adds the dialog's name to the shared `Dialogs` interface by declaration merging. The type is
 * `undefined` because the dialog gets no data from its opener.
 */
declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    BANNED_ADDRESS_DOCUMENT: undefined;
  }
}

/** Shown if the player's address document is from a state where cash games are restricted. */
export default function BannedAddressDocModal({ onClose }: DialogProps<'BANNED_ADDRESS_DOCUMENT'>) {
  // The initializer runs on the first render only, so `address` stays the same object. That keeps
  // the effect below from sending its event again on later renders, and keeps the text stable if
  // the store changes meanwhile.
  const [address] = useState(() => getPlatformState().authStore.address ?? {});
  useEffect(() => {
    trackCategoryInBothServices(EventCategory.ADDRESS, 'ADDRESS_VERIFICATION_BANNED_POPUP', {
      ...address,
    });
  }, [address]);

  function leave(): void {
    // Without a navigator, or on the first screen, there is nothing to go back to, and the dialog
    // just closes.
    const navigation = getNavigation();
    if (navigation?.canGoBack()) {
      navigation.goBack();
    }
    onClose();
  }

  const state = address.state ?? '';
  return (
    <BottomSheet closable onDismiss={leave} style={styles.card}>
      <View style={styles.content}>
        <Image source={platformImages.ic_embassy} style={styles.picture} />
        <VXText
          color={COLORS.night}
          style={styles.centred}
          type={fontType.BC_16}
          weight={FONTS.medium}
        >
          {`As per updated government laws cash games are banned in ${state}.`}
        </VXText>
        <VXText color={PALETTE.inkQuiet} style={styles.centred} type={fontType.BC_14}>
          {`Your address document belongs to ${state}.`}
        </VXText>
        <RippleGradientButton
          accessibilityLabel={textsOf('withdrawCash')('okText')}
          bottomColor={COLORS.green1}
          customButtonStyle={styles.button}
          onPress={leave}
          topColor={COLORS.green9}
        >
          <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
            {textsOf('withdrawCash')('okText')}
          </VXText>
        </RippleGradientButton>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: COLORS.white },
  content: { alignItems: 'center', gap: normalize(12), padding: normalize(24) },
  picture: { width: normalize(64), height: normalize(64) },
  centred: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: normalize(8) },
});
