import { VIDEO_LANGUAGES } from '@platform/ui/video/videoDetails';

const video = (title = '', body = '', tags: string[] = []) => ({
  /** Ids of the video by language. Empty until the server has sent them. */
  videoIds: { hindi: '', english: '', kannada: '' },
  enabled: false,
  thumbnail: '',
  title,
  body,
  tags,
});

/** Videos that explain the app, and their languages. */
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
