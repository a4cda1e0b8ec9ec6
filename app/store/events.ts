/** Event names of the product analytics. Its reports use them, so keep the irregular ones, too. */
export const MixpanelEvents = {
  CODE_PUSH_VERSION_SET: 'CODE_PUSH_VERSION_SET',
  SOUND_TOGGLED: 'MPF_SOUND_TOGGLED',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    store: typeof MixpanelEvents;
  }
}
