/** Grows with every sign-out: what was begun before is of no use any more. */
let session = 0;
const endings: (() => void)[] = [];

/** For each place that keeps something of the player who is signed in. */
export function onSignOut(forget: () => void): void {
  endings.push(forget);
}

/** Tells later whether the player of now is still signed in. */
export function staysSignedIn(): () => boolean {
  const begun = session;
  return () => session === begun;
}

/** Only the app knows when it happens. */
export function signOut(): void {
  session += 1;
  for (const forget of endings) {
    forget();
  }
}
