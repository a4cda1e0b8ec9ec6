import { useEffect, useState } from 'react';
import { createSignIn, type SignIn } from './signIn';

/** Each sign-in screen collects the facts of the phone afresh when it opens. */
export function useSignIn(): SignIn {
  const [signIn] = useState(createSignIn);
  useEffect(() => signIn.prepare(), [signIn]);
  return signIn;
}
