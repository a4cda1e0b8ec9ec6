/**
 * Event names of the product analytics. Reports use these names, so don't correct exceptions such as
 * `SCREEN_CHANGE` without `MPF_`.
 */
export const MixpanelEvents = {
  ADD_CASH_PAGE_LOAD: 'MPF_ADD_CASH_PAGE_LOAD_ROUTE',
  MY_WALLET_PAGE_LOAD: 'MPF_MY_WALLET_PAGE_LOAD',
  MY_GAMES_PAGE_LOAD: 'MPF_MY_GAMES_PAGE_LOAD',
  REFERRAL_PAGE_LOAD: 'MPF_REFERRAL_PAGE_LOAD',
  EARN_CASH_PAGE_LOAD: 'MPF_EARN_CASH_PAGE_LOAD',
  APP_OPEN: 'MPF_APP_OPEN',
  APP_START_TIME: 'MPF_APP_START_TIME',
  APP_STATE_CHANGE: 'MPF_APP_STATE_CHANGE',
  EXPERIMENT_API: 'MPF_EXPERIMENT_API',
  DEEPLINK_RESOLVED: 'MPF_DEEPLINK_RESOLVED',
  SCREEN_CHANGE: 'SCREEN_CHANGE',
} as const;

export const AppLifecycleEvents = {
  APP_START: 'MPF_APP_START',
  APP_START_FAIL: 'MPF_APP_START_FAIL',
} as const;

/** Event names of the engagement service. */
export const CleverTapEvents = {
  ADD_CASH_PAGE_LOAD: 'CT_ADD_CASH_PAGE_LOAD',
  MY_WALLET_PAGE_LOAD: 'CT_MY_WALLET_PAGE_LOAD',
  MY_GAMES_PAGE_LOAD: 'CT_MY_GAMES_PAGE_LOAD',
  REFERRAL_PAGE_LOAD: 'CT_REFERRAL_PAGE_LOAD',
  EARN_CASH_PAGE_LOAD: 'CT_EARN_CASH_PAGE_LOAD',
  APP_OPEN: 'CT_APP_OPEN',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    shell: typeof MixpanelEvents | typeof AppLifecycleEvents;
  }
  interface EngagementEvents {
    shell: typeof CleverTapEvents;
  }
}
