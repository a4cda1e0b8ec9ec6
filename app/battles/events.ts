/** Event names of the product analytics. Its reports use them, so keep the irregular ones, too. */
export const MixpanelEvents = {
  CASUAL_CARD_DETAIL: 'MPF_CASUAL_CARD_DETAIL',
  CASUAL_BATTLE_JOIN_CLICK: 'MPF_CASUAL_BATTLE_JOIN_CLICK',
  GAME_INSUFFICIENT_BALANCE_POPUP: 'MPF_GAME_INSUFFICIENT_BALANCE_POPUP',
  HOW_TO_PLAY_LOAD: 'MPF_HOW_TO_PLAY_LOAD',
  LOCATION_FETCHED: 'MPF_LOCATION_FETCHED',
  LOCATION_PREV_CHECK_DEV: 'MPF_LOCATION_PREV_CHECK_DEV',
  RARA_PAID_DOWNLOAD_MODAL_CLICK: 'MPF_RARA_PAID_DOWNLOAD_MODAL_CLICK',
  ADD_CASH_CLICK_FREE_DC: 'MPF_ADD_CASH_CLICK_FREE_DC',
  CONTEST_CARD_CLICK: 'MPF_CONTEST_CARD_CLICK',
} as const;

/**
 * Event names of the engagement service. Its reports use them, so keep the space at the end of one.
 */
export const CleverTapEvents = {
  CASUAL_CARD_DETAIL: 'CT_CASUAL_CARD_DETAIL',
  CASUAL_BATTLE_JOIN_CLICK: 'CT_CASUAL_BATTLE_JOIN_CLICK ',
  RARA_PAID_DOWNLOAD_MODAL_CLICK: 'CT_RARA_PAID_DOWNLOAD_MODAL_CLICK',
  ADD_CASH_CLICK_FREE_DC: 'MPF_ADD_CASH_CLICK_FREE_DC',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    battles: typeof MixpanelEvents;
  }
  interface EngagementEvents {
    battles: typeof CleverTapEvents;
  }
}
