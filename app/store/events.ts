/** Names as the product analytics knows them; its reports depend on the irregular ones. */
export const MixpanelEvents = {
  CASUAL_BATTLE_RECONN: 'MPF_CASUAL_BATTLE_WS_RECONN',
  CODE_PUSH_VERSION_SET: 'CODE_PUSH_VERSION_SET',
  SOUND_TOGGLED: 'MPF_SOUND_TOGGLED',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    store: typeof MixpanelEvents;
  }
}
