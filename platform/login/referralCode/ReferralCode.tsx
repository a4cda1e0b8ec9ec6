import { useBack } from '@device/screen/useBack';
import { useStateHolder } from '@device/tools/stateHolder';
import type { ScreenProps } from '@platform/core/area';
import { LoginRoutes } from '@platform/core/routes';
import type { PlatformState } from '@platform/core/slices';
import { exitAlert } from '@platform/core/utils/messages';
import { CommonActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { SignInFrame } from '../SignInFrame';
import { AppliedCode } from './AppliedCode';
import { ReferralCodeForm } from './ReferralCodeForm';
import { createReferralCodeFlow } from './referralCodeFlow';

/**
 * Screen on which a new player can enter the referral code of a friend. The player is already
 * signed in, so the back button leaves the app instead of returning to the sign-in. If the session
 * ends, the sign-in begins again.
 */
export default function ReferralCode({ navigation, route }: ScreenProps<'ReferralCode'>) {
  const { params = {} } = route;
  const [flow] = useState(() => createReferralCodeFlow(params));
  const state = useStateHolder(flow.state);
  useEffect(() => flow.start(), [flow]);
  useBack(() => exitAlert());
  const hasSession = useSelector(({ authStore }: PlatformState) => authStore.userId !== '');
  useEffect(() => {
    if (!hasSession) {
      navigation.dispatch(CommonActions.reset({ routes: [{ name: LoginRoutes.LOGIN }] }));
    }
  }, [hasSession, navigation]);
  const isFromLink = params.referralAutoApplied;
  return (
    <SignInFrame isCompact={isFromLink} terms={{ accepted: true }} testID="referral-screen">
      {isFromLink ? (
        <AppliedCode flow={flow} state={state} />
      ) : (
        <ReferralCodeForm flow={flow} state={state} />
      )}
    </SignInFrame>
  );
}
