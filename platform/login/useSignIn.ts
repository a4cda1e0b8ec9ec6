import { useEffect, useState } from 'react';
import { createSignIn, type SignIn } from './signIn';

/**
 * Creates the `SignIn` of a screen, and starts to collect data about the phone when the screen
 * opens.
 */
export function useSignIn(): SignIn {
  const [signIn] = useState(createSignIn);
  useEffect(() => signIn.prepare(), [signIn]);
  return signIn;
}
