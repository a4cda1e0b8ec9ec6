/** Sample description of a view, as the server sends it, with most types of nodes. */
export const serverView = {
  type: 'COLUMN',
  gap: 12,
  style: { padding: 16 },
  list: [
    { type: 'HEADER', data: { text: 'Play safe' } },
    { type: 'DESCRIPTION', data: { text: 'Three things to know before your next battle.' } },
    { type: 'POINT', data: { text: 'Two pawns on one cell are safe.', unicode: '•' } },
    { type: 'POINT', data: { text: 'Nobody is caught on a shield.', unicode: '•' } },
    { type: 'DIVIDER', style: { backgroundColor: '#D6D9E1' } },
    {
      type: 'TEXT_WITH_IMAGE',
      data: {
        imgUrl: '/app/images/share.webp',
        isLeft: true,
        title: 'Rara Tarvine',
        desc: 'Played by many',
        descStyle: { color: '#707486' },
        imgStyle: { width: 48, height: 48 },
      },
    },
    { type: 'LINK', data: { text: 'All offers', deeplink: '/offers' } },
    { type: 'BUTTON', data: { text: 'Got it', style: { height: 48 } } },
  ],
};
