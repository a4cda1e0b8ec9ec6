import { loginFinished } from '@platform/core/actions/auth';
import { dispatchAction } from '@platform/core/store';
import { useEffect } from 'react';
import { SignInFrame } from './SignInFrame';

/** There is no form for a referral code yet, so the sign-in ends here. */
export default function ReferralStep() {
  useEffect(() => {
    dispatchAction(loginFinished());
  }, []);
  return <SignInFrame terms={{ accepted: true }}>{null}</SignInFrame>;
}
