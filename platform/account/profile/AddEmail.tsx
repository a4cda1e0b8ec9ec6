import { googleSignIn } from '@device/googleSignIn';
import { textsOf } from '@platform/config/languages';
import { addGoogleMail, resetStatusStatesAction } from '@platform/core/actions/profile';
import type { ScreenProps } from '@platform/core/area';
import { isRoute, navigate } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { type CallResult, isAccepted } from '@platform/core/reply';
import { PlatformRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { showToastMessage } from '@platform/core/utils/messages';
import { DefaultHeader } from '@platform/ui/DefaultHeader';
import { COLORS, FONTS } from '@platform/ui/theme';
import { RippleSurface, useSlowPress } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const text = textsOf('addEmail');
const SCOPES = ['openid', 'email', 'https://www.googleapis.com/auth/userinfo.email'];

function finish(result: CallResult): void {
  dispatchAction(resetStatusStatesAction());
  if (isAccepted(result)) {
    showToastMessage(text('added'));
    // The player may have gone elsewhere meanwhile.
    if (isRoute(PlatformRoutes.ADD_MAIL)) {
      navigate(PlatformRoutes.MY_PROFILE);
    }
    return;
  }
  const reason = result.success ? result.body?.status?.errors?.[0]?.message : undefined;
  showToastMessage(reason || errorMessage.error);
  if (!result.success) {
    void forgetGoogleAccount();
  }
}

async function forgetGoogleAccount(): Promise<void> {
  await googleSignIn.revokeAccess();
  await googleSignIn.signOut();
}

/** The player picks one of his accounts, and the server takes its address from Google. */
async function linkAccount(): Promise<void> {
  try {
    await googleSignIn.signOut();
    await googleSignIn.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const { idToken } = await googleSignIn.signIn();
    const result = await new Promise<CallResult>((answer) => {
      dispatchAction(addGoogleMail({ googleAuthToken: idToken }, answer));
    });
    finish(result);
  } catch {
    // Given up, or not possible on this phone: everything stays as it was.
  }
}

export default function AddEmail({ navigation }: ScreenProps<'AddEmail'>) {
  const { isBusy, press } = useSlowPress(linkAccount);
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

function GoogleLogo() {
  return (
    <Svg height={normalize(20)} viewBox="0 0 48 48" width={normalize(20)}>
      <Path
        d="M46 24.5c0-1.6-.1-3.1-.4-4.5H24v9h12.400a10.600 10.600 0 0 1-4.600 7v5.800h7.400C43.600 37.800 46 31.700 46 24.500z"
        fill="#4285F4"
      />
      <Path
        d="M24 47c6.200 0 11.400-2 15.200-5.600L31.800 35.600c-2 1.400-4.700 2.200-7.800 2.200-6 0-11-4-12.900-9.500H3.500v6A23 23 0 0 0 24 47z"
        fill="#34A853"
      />
      <Path
        d="M11.100 28.300a13.800 13.800 0 0 1 0-8.800v-5.900H3.500a23 23 0 0 0 0 20.700z"
        fill="#FBBC05"
      />
      <Path
        d="M24 10.100c3.400 0 6.400 1.200 8.800 3.400l6.500-6.500A23 23 0 0 0 3.500 13.600l7.600 5.900C13 14.100 18 10.100 24 10.100z"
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
