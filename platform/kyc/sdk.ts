import { getPlatformState } from '@platform/core/store';

type Sdk = typeof import('@kyc/engine/OstraComplianceSDK').OstraComplianceSDK;

/**
 * The KYC SDK, whose code is loaded when it is first needed. Undefined before that, and after a
 * failure.
 */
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

/** Loads the KYC SDK and passes it to `run`, unless the player has signed out in the meantime. */
export async function withSdk(run: (sdk: Sdk, sessionId: string) => Promise<void>): Promise<void> {
  const sessionId = currentSession();
  loading ??= load();
  const sdk = await loading;
  if (sessionId && sessionId === currentSession()) {
    await run(sdk, sessionId);
  }
}

/** Clears the player's data in the KYC SDK. Called at sign-out. */
export function terminateSdk(): void {
  loading?.then((sdk) => sdk.terminateSdk()).catch(() => {});
}
