import { getPlatformState } from '@platform/core/store';

type Sdk = typeof import('@kyc/engine/OstraComplianceSDK').OstraComplianceSDK;

/** The kit's code comes when somebody is signed in who may need it. */
let loading: Promise<Sdk> | undefined;

async function load(): Promise<Sdk> {
  try {
    const [{ OstraComplianceSDK }, { trackOstraUserEvent }] = await Promise.all([
      import('@kyc/engine/OstraComplianceSDK'),
      import('./userEvents'),
    ]);
    OstraComplianceSDK.eventHandler.registerUserEventListner(trackOstraUserEvent);
    return OstraComplianceSDK;
  } catch (error) {
    loading = undefined;
    throw error;
  }
}

const currentSession = () => getPlatformState().authStore.sessionId;

/** For the player who is signed in now: if he is gone when the code has come, nothing runs. */
export async function withSdk(run: (sdk: Sdk, sessionId: string) => Promise<void>): Promise<void> {
  const sessionId = currentSession();
  loading ??= load();
  const sdk = await loading;
  if (sessionId && sessionId === currentSession()) {
    await run(sdk, sessionId);
  }
}

/** At a sign-out. */
export function terminateSdk(): void {
  loading?.then((sdk) => sdk.terminateSdk()).catch(() => {});
}
