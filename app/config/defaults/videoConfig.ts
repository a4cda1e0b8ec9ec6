import { VIDEO_LANGUAGES } from '@platform/ui/video/videoDetails';

const video = (title = '', body = '', tags: string[] = []) => ({
  /** By language; empty until the server names the videos. */
  videoIds: { hindi: '', english: '', kannada: '' },
  enabled: false,
  thumbnail: '',
  title,
  body,
  tags,
});

/** Videos that explain the app, and the languages that they can have. */
export const videoDefaults = {
  ...VIDEO_LANGUAGES,
  videos: {
    withdrawalHelp: video(),
    myWallet: video('What happened to the Extra Cash & Bonus?', '', [
      'Deposit Credit',
      'Extra Cash',
      'Bonus Cash',
      'and more...',
    ]),
    addCashGst: video('What is GST?', 'Some body text', [
      'know about GST',
      'GST calculations',
      'Breakdown',
      'Discount Credit',
      'and more...',
    ]),
    superBoostHelpMeChoose: video(),
    unlimitedFreeCashGame: video(),
  },
};
