/** Event names of the product analytics. Its reports use them, so keep the irregular ones, too. */
export const MixpanelEvents = {
  GAME_LOBBY_MODAL: 'GAME_LOBBY_MODAL',
  MPF_ERROR_VIEW: 'MPF_ERROR_VIEW',
  MPF_ERROR_VIEW_RETRY: 'MPF_ERROR_VIEW_RETRY',
  MPF_APP_SHUT_DOWN: 'MPF_APP_SHUT_DOWN',
} as const;

/** Event names of the engagement service. */
export const CleverTapEvents = {
  GAME_LOBBY_MODAL: 'CT_GAME_LOBBY_MODAL',
  CT_ERROR_VIEW: 'CT_ERROR_VIEW',
  CT_ERROR_RETRY: 'CT_ERROR_RETRY',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    ui: typeof MixpanelEvents;
  }
  interface EngagementEvents {
    ui: typeof CleverTapEvents;
  }
}
