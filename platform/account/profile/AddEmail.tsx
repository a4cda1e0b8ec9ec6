/*
 * Links a Google account to the player's profile in order to add its email address. Opening the
 * screen configures the Google sign-in, and a press on the button runs `linkAccount`. That obtains
 * an account, sends its token through the store and waits for the reply. `finish` then reports the
 * outcome and, after a success, goes back to the profile.
 */
import { googleSignIn } from '@device/signIn/googleSignIn';
import { textsOf } from '@platform/config/languages';
import { addGoogleMail, resetStatusStatesAction } from '@platform/core/actions/profile';
import type { ScreenProps } from '@platform/core/area';
import { getNavigation, isRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { type CallResult, isAccepted } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { showToastMessage } from '@platform/core/utils/messages';
import { COLORS } from '@platform/ui/colors';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const text = textsOf('addEmail');
const SCOPES = ['openid', 'email', 'https://www.googleapis.com/auth/userinfo.email'];

/**
 * Tells three outcomes apart: accepted, refused by the server with a reason, and a call that
 * failed altogether.
 */
function finish(result: CallResult): void {
  // Comes before the branches so that it happens for each outcome.
  dispatchAction(resetStatusStatesAction());
  if (isAccepted(result)) {
    showToastMessage(text('added'));
    // If the player has opened another screen in the meantime, leave it open.
    if (isRoute(PlatformRoutes.ADD_MAIL)) {
      // Returns to the profile screen, which keeps its route parameters. If none is open, a new one
      // replaces this screen.
      getNavigation()?.dispatch(
        StackActions.popTo(PlatformRoutes.MY_PROFILE, undefined, { merge: true }),
      );
    }
    // Ends here even if another screen is open, so that no error text follows the success message.
    return;
  }
  // A reply can arrive and still be a refusal; its first error then explains why. Any missing step
  // on the way to the message gives undefined, and the general error text is shown instead.
  const reason = result.success ? result.body?.status?.errors?.[0]?.message : undefined;
  showToastMessage(reason || errorMessage.error);
  // After a refusal the Google account is kept; `linkAccount` signs it out anyway at the next try.
  if (!result.success) {
    // Not awaited, so `finish` doesn't depend on how long Google takes.
    void forgetGoogleAccount();
  }
}

/**
 * Signs the app out of the Google account, even if Google can't be reached to revoke the access.
 */
async function forgetGoogleAccount(): Promise<void> {
  await googleSignIn.revokeAccess().catch(() => {});
  await googleSignIn.signOut().catch(() => {});
}

/** Lets the player pick a Google account. The server then gets its email address from Google. */
async function linkAccount(): Promise<void> {
  // Covers the Google steps and the request alike, so that any exception ends in a message rather
  // than an unhandled rejection.
  try {
    await googleSignIn.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Without signing out first, Google could reuse the previous account and the player couldn't
    // pick another.
    await googleSignIn.signOut();
    const account = await googleSignIn.signIn();
    // Without an account there is nothing to send, and the attempt ends with no message.
    if (account) {
      // The action reports through a callback. Wrapping it in a promise keeps `linkAccount`
      // pending until the reply, instead of ending as soon as the action is dispatched.
      const result = await new Promise<CallResult>((answer) => {
        dispatchAction(addGoogleMail({ googleAuthToken: account.idToken }, answer));
      });
      finish(result);
    }
  } catch {
    // The phone has no Google services, or Google can't be reached.
    showToastMessage(errorMessage.apiError);
  }
}

export default function AddEmail({ navigation }: ScreenProps<'AddEmail'>) {
  // While `isBusy` is true, a spinner takes the place of the logo on the button.
  const { isBusy, press } = useSlowPress(linkAccount);
  // The empty list makes this run once per opening of the screen, ahead of the first press, so
  // that `signIn` finds its settings.
  useEffect(() => {
    const webClientId = KivoraPlatform.getGoogleSerivesClientId();
    googleSignIn.configure({ scopes: SCOPES, webClientId });
  }, []);
  return (
    <View style={styles.screen}>
      <DefaultHeader
        goBack={() => navigation.goBack()}
        pageNameCt={textsOf('headerTitle')('addEmail')}
      />
      <View style={styles.content}>
        <VXText color={COLORS.white9} style={styles.message} type={fontType.BC_14}>
          {text('linkEmailFullMessage')}
        </VXText>
        <RippleSurface
          accessibilityLabel={text('linkAccount')}
          onPress={press}
          style={styles.button}
        >
          {isBusy ? (
            <ActivityIndicator
              accessibilityLabel="Loading"
              color={COLORS.black1}
              size={normalize(20)}
            />
          ) : (
            <GoogleLogo />
          )}
          <VXText color={COLORS.black1} type={fontType.BC_14} weight={FONTS.semiBold}>
            {text('linkAccount')}
          </VXText>
        </RippleSurface>
      </View>
    </View>
  );
}

/**
 * Four paths, one per colour, drawn on a grid of 48 by 48 units and scaled to the same size as the
 * spinner, so the label doesn't move when they are swapped.
 */
function GoogleLogo() {
  return (
    <Svg height={normalize(20)} viewBox="0 0 48 48" width={normalize(20)}>
      <Path
        d="M46 24.5c0-1.6-.1-3.1-.4-4.5H24v9h12.4a10.6 10.6 0 0 1-4.6 7v5.8h7.4C43.6 37.8 46 31.7 46 24.5z"
        fill="#4285F4"
      />
      <Path
        d="M24 47c6.2 0 11.4-2 15.2-5.6L31.8 35.6c-2 1.4-4.7 2.2-7.8 2.2-6 0-11-4-12.9-9.5H3.5v6A23 23 0 0 0 24 47z"
        fill="#34A853"
      />
      <Path d="M11.1 28.3a13.8 13.8 0 0 1 0-8.8v-5.9H3.5a23 23 0 0 0 0 20.7z" fill="#FBBC05" />
      <Path
        d="M24 10.1c3.4 0 6.4 1.2 8.8 3.4l6.5-6.5A23 23 0 0 0 3.5 13.6l7.6 5.9C13 14.1 18 10.1 24 10.1z"
        fill="#EA4335"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  content: { padding: normalize(16), gap: normalize(24) },
  message: { lineHeight: normalize(21) },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(10),
    height: normalize(48),
    borderRadius: normalize(10),
    backgroundColor: COLORS.white,
  },
});
