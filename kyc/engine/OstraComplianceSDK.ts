/** The identity check as the app around it uses it. */
export const OstraComplianceSDK = {
  /** Ends the signed-in user's check; nothing is running as long as no check was started. */
  terminateSdk(): void {},
};
