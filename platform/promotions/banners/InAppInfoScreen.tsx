/*
 * Shows a web page between a header that closes the screen and a button that follows an app link.
 * The route parameters supply the address, the texts and the link. A spinner covers the page until
 * the page reports the end of loading. Header and button share the same way out, `goBack`, which
 * the button uses only when it has no link to follow.
 */
import { WebPage } from '@device/views/WebPage';
import { openAppLink } from '@platform/core/appLinks';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { PrimaryGradientButton } from '@platform/ui/buttons';
import { SvgComponent } from '@platform/ui/CloseIcon';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { DimmingSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Shows a web page about an offer, with a button that opens a screen of the app. */
export default function InAppInfoScreen({ route, navigation }: ScreenProps<'InAppInfoScreen'>) {
  // Without `?? {}`, opening the screen with no parameters would throw here. `headerText` has no
  // default on purpose of the fallback below: if it is missing, the page is titled "Offer" and the
  // header holds only the close icon.
  const { browserUrl = '', buttonText = '', buttonDeeplink = '', headerText } = route.params ?? {};
  // Nothing sets this to true again, so the spinner belongs to the first load only.
  const [isLoading, setLoading] = useState(true);
  const { top, bottom } = useSafeAreaInsets();

  function openTarget(): void {
    // A label that contains "got it" in any case, such as "OK, Got it!", closes the screen without
    // trying the link. With other labels the link is tried first, and a falsy result also closes
    // the screen, so a press still has an effect. The check reads the visible label, so a new
    // wording can change what the button does.
    if (/got it/i.test(buttonText) || !openAppLink(buttonDeeplink)) {
      navigation.goBack();
    }
  }

  // The insets are added to the normal padding, which keeps the content clear of notches and
  // system bars. The whole header row closes the screen, including the title.
  return (
    <LinearGradient
      colors={COLORS.inAppScreen}
      style={[
        styles.screen,
        { paddingTop: top + normalize(24), paddingBottom: bottom + normalize(24) },
      ]}
    >
      <DimmingSurface
        accessibilityLabel="Close"
        onPress={() => navigation.goBack()}
        style={[styles.head, !headerText && styles.atEnd]}
      >
        {headerText ? (
          <VXText style={styles.title} type={fontType.BC_24} weight={FONTS.bold}>
            {headerText}
          </VXText>
        ) : null}
        <SvgComponent />
      </DimmingSurface>
      <View style={styles.page}>
        <WebPage
          onLoadEnd={() => setLoading(false)}
          title={headerText ?? 'Offer'}
          url={browserUrl}
        />
        {isLoading && (
          <View style={styles.loader}>
            <ActivityIndicator color={COLORS.purple1} size="large" />
          </View>
        )}
      </View>
      <PrimaryGradientButton
        buttonLabel={buttonText}
        customButtonContainerStyle={styles.button}
        customLabelStyle={styles.label}
        onButtonPress={openTarget}
      />
    </LinearGradient>
  );
}

/**
 * `page` clips the web page to its rounded corners, and `loader` fills only that area, so the
 * header and the button stay usable during loading.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: normalize(16) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: normalize(17),
    paddingRight: normalize(14),
  },
  atEnd: { justifyContent: 'flex-end' },
  title: { flexShrink: 1 },
  page: {
    flex: 1,
    borderRadius: normalize(4),
    backgroundColor: COLORS.black5,
    overflow: 'hidden',
  },
  loader: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  button: { marginTop: normalize(8) },
  label: { fontSize: normalize(16), lineHeight: normalize(21) },
});
