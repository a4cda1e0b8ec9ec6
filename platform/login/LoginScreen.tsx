/*
 * Connects the login flow to the form: the flow holds the state, and this screen subscribes to it,
 * starts and stops it, and shows a loader while it validates.
 */
import { useStateHolder } from '@device/tools/stateHolder';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { Loader } from '@platform/ui/Loader';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { LoginForm } from './LoginForm';
import { createLoginFlow } from './loginFlow';
import { SignInFrame } from './SignInFrame';
import { useSignIn } from './useSignIn';

export default function LoginScreen() {
  const signIn = useSignIn();
  // The initializer runs only for the first render, so one flow lives as long as the screen and
  // keeps the `signIn` of that render.
  const [flow] = useState(() => createLoginFlow(signIn));
  const state = useStateHolder(flow.state);
  const invitation = useSelector(
    ({ authStore }: PlatformState) => authStore.autoAppliedReferralCode,
  );

  useEffect(() => {
    flow.start();
    // Handed over as a bare function, so `stop` must work without `this`.
    return flow.stop;
  }, [flow]);
  // Runs after `flow.start` on mount, because effects run in their written order, and again when
  // the stored code changes. `void` drops the result, since React accepts only a cleanup function
  // or undefined.
  useEffect(() => void flow.applyInvitation(invitation), [flow, invitation]);

  return (
    <>
      <SignInFrame
        terms={{
          accepted: state.tncAccepted,
          setAccepted: (tncAccepted) => flow.state.update({ tncAccepted }),
          showCheckBox: KivoraPlatform.getLoginConfig().showTncCheckbox,
        }}
      >
        <LoginForm flow={flow} state={state} />
      </SignInFrame>
      <Loader isLoading={state.isValidating} />
    </>
  );
}
