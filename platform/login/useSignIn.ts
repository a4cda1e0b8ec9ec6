import { useEffect, useState } from 'react';
import { createSignIn, type SignIn } from './signIn';

/**
 * Returns the functions with which a screen signs the player in. When the screen opens, starts to
 * collect the data about the phone that the server expects with a sign-in.
 */
export function useSignIn(): SignIn {
  const [signIn] = useState(createSignIn);
  useEffect(() => signIn.prepare(), [signIn]);
  return signIn;
}
