export const ActionTypes = { SAVE_INSTALLED_APPS_INFO: 'SAVE_INSTALLED_APPS_INFO' } as const;

/** A payment app on the phone, as the payment SDK reports it. */
export interface PaymentApp {
  packageName: string;
  [detail: string]: unknown;
}

export function saveInstalledAppsInfo(payload: { apps: PaymentApp[]; packages: string[] }) {
  return { type: ActionTypes.SAVE_INSTALLED_APPS_INFO, payload };
}
