/*
 * Connects the flow of the code screen to its form, inside the same frame as the login screen but
 * with the terms already accepted.
 */
import { useStateHolder } from '@device/tools/stateHolder';
import type { ScreenProps } from '@platform/core/area';
import { useEffect, useState } from 'react';
import type { CodeScreenParams } from './loginState';
import { OTPForm } from './OTPForm';
import { createOTPFlow } from './otpFlow';
import { SignInFrame } from './SignInFrame';
import { useSignIn } from './useSignIn';

/**
 * Fills in whatever the route doesn't pass, so that the flow and the form get a complete object.
 */
const noParams: CodeScreenParams = {
  mobile: '',
  phoneAutoRead: false,
  haveReferral: false,
  referralAutoApplied: false,
};

export default function OTPScreen({ route }: ScreenProps<'OTPVerification'>) {
  const params = { ...noParams, ...route.params };
  const signIn = useSignIn();
  // Created once, with the params of the first render; later params don't reach the flow.
  const [flow] = useState(() => createOTPFlow(signIn, params));
  const state = useStateHolder(flow.state);
  // Whatever `start` returns becomes the cleanup of the effect.
  useEffect(() => flow.start(), [flow]);
  return (
    <SignInFrame terms={{ accepted: true }}>
      <OTPForm flow={flow} mobileNumber={params.mobile} state={state} />
    </SignInFrame>
  );
}
