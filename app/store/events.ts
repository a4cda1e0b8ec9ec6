/** Event names in the product analytics. Its reports rely on them, even on the irregular ones. */
export const MixpanelEvents = {
  CODE_PUSH_VERSION_SET: 'CODE_PUSH_VERSION_SET',
  SOUND_TOGGLED: 'MPF_SOUND_TOGGLED',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    store: typeof MixpanelEvents;
  }
}
