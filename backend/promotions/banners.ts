const picture = (folder: string, name: string) => `/app/${folder}/${name}.webp`;

/**
 * Together these banners use all the ways in which a banner can open a page. Those with `strip` are also shown above
 * the battles.
 */
const BANNERS = [
  {
    name: 'Bring a friend',
    strip: true,
    screenName: 'InviteFriends',
    openUrlIn: 'deepLink',
    browserUrl: 'raratarvine://app/invitation',
  },
  { name: 'How to win', strip: true, screenName: 'StoryScreen' },
  {
    name: 'New missions',
    strip: true,
    openUrlIn: 'APP',
    browserUrl: '/offers',
    buttonText: 'See missions',
    buttonDeeplink: 'raratarvine://app/missions',
    headerText: 'New this month',
  },
  { name: 'Fair play', strip: true, openUrlIn: 'browser', browserUrl: '/fair-play-policy' },
  { name: 'Your games', strip: false, screenName: 'MyGames' },
];

/** The banners in the format of the app. */
export const usualBanners = BANNERS.map(({ strip, ...banner }, index) => {
  const file = banner.name.toLowerCase().replaceAll(' ', '-');
  return {
    _id: `banner-${index + 1}`,
    ...banner,
    imageUrl: picture('offers', file),
    mainImageUrl: strip ? picture('strip', file) : undefined,
  };
});

/** Pictures that the app shows one after the other as a story. */
export const storiesConfig = {
  enable: { gameLobby: true },
  gameLobby: {
    tile: picture('stories', 'tile'),
    stories: [1, 2, 3].map((number) => picture('stories', `story${number}`)),
    onClick: 'story',
    videoId: '',
    visibleToAll: true,
    maxViewPerSession: 2,
    timings: {
      startDate: '01/01/2025',
      endDate: '31/12/2035',
      startTime: '00:00:00',
      endTime: '23:59:59',
    },
  },
};
