/** Event names of the product analytics. Its reports use them, so keep the irregular ones, too. */
export const MixpanelEvents = {
  MPF_NETWORK_DEV: 'MPF_NETWORK_DEV',
  SERVER_CLIENT_TIME_DIFF: 'SERVER_CLIENT_TIME_DIFF',
  SOCKET_AUTO_RECONN: 'SOCKET_AUTO_RECONN',
} as const;

declare module '@app/config/analytics' {
  interface ProductEvents {
    connection: typeof MixpanelEvents;
  }
}
