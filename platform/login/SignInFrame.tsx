/*
 * Arranges a sign-in screen around the form passed as children and rearranges it while the
 * keyboard is open. Two native keyboard events set a flag, which together with isCompact decides
 * where the logo goes: fixed above the scroll view when small, inside it when large. Logo, sizes
 * and promotional bar come from the login configuration, while the terms go unchanged to
 * TermsConditions.
 */
import { isIos } from '@device/phone/platform';
import { KivoraPlatform } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { type ReactNode, useEffect, useState } from 'react';
import { Image, Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from './Backdrop';
import { PromotionalBar } from './PromotionalBar';
import { TermsConditions } from './TermsConditions';

interface Props {
  /**
   * Derived from the component's parameter, so a prop added to TermsConditions can be passed here
   * without a second declaration.
   */
  terms: Parameters<typeof TermsConditions>[0];
  /** Shows a small logo at the top instead of the large one, so that the form has more space. */
  isCompact?: boolean;
  testID?: string;
  children: ReactNode;
}

/** Layout of all sign-in screens: background, logo, trust badges and terms around a form. */
export function SignInFrame({ terms, isCompact, testID = 'login-screen', children }: Props) {
  const isTyping = useKeyboardShown();
  const { top } = useSafeAreaInsets();
  // Typing also shrinks the logo on screens that didn't ask for the compact layout.
  const hasSmallLogo = isTyping || isCompact;
  return (
    <KeyboardAvoidingView
      behavior={isIos() ? 'padding' : 'height'}
      // `BelowCutout` moves the screen down, which `KeyboardAvoidingView` doesn't know.
      keyboardVerticalOffset={top}
      style={styles.screen}
      testID={testID}
    >
      <Backdrop />
      {hasSmallLogo ? <Logo small /> : null}
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <View>
          {hasSmallLogo ? null : <Logo />}
          <View style={isTyping ? styles.besideKeyboard : styles.form}>{children}</View>
        </View>
        <View style={styles.foot}>
          <PromotionalBar itemData={KivoraPlatform.getLoginConfig().promotionalBarConfig} />
          <View style={styles.terms}>
            <TermsConditions {...terms} />
          </View>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

function Logo({ small = false }: { small?: boolean }) {
  const { logo, logoWidth, topLogoWidth, logoAspectRatio } = KivoraPlatform.getLoginConfig();
  // The height follows from this width, so only widths are configured: a width of 200 with a ratio
  // of 4 gives a height of 50.
  const width = normalize(small ? topLogoWidth : logoWidth);
  return logo ? (
    <Image
      accessibilityLabel={KivoraPlatform.getAppName()}
      resizeMode="contain"
      source={logo}
      style={[styles.logo, small && styles.smallLogo, { width, height: width / logoAspectRatio }]}
    />
  ) : null;
}

/**
 * Listens to the "did" events because Android doesn't reliably send the "will" events that iOS
 * has.
 */
function useKeyboardShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    // Without this, the listeners would stay registered after the screen is gone and go on setting
    // its state.
    return () => {
      for (const subscription of subscriptions) {
        subscription.remove();
      }
    };
  }, []);
  return isShown;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { alignSelf: 'center', marginTop: normalize(35) },
  smallLogo: { marginTop: normalize(12) },
  body: {
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingHorizontal: normalize(32),
    paddingBottom: normalize(16),
  },
  form: { marginTop: normalize(28) },
  besideKeyboard: { marginTop: normalize(40) },
  foot: { marginTop: normalize(16), marginHorizontal: normalize(-12) },
  terms: { marginTop: normalize(14) },
});
