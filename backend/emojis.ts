import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** A new drawing is a new version, which every app fetches. */
function versionOf(file: string): string {
  const archive = readFileSync(join(__dirname, '../public', file));
  return createHash('md5').update(archive).digest('hex').slice(0, 8);
}

/** What players may say to each other at the table. The app has settings of its own for the rest. */
export const emojiConfig = {
  emojisEnabled: true,
  enableAcrossAllTemplates: true,
  ftuxConfig: {
    // When the buttons for one's own emojis (1) and for throwing some (2) ask for attention.
    1: {
      afterTurnId: { show: true, turnId: 1, emojiId: 'sm_happy' },
      afterSelfGetsKilled: { show: true, emojiId: 'sm_cry' },
      afterSelfHome: { show: true, emojiId: 'sm_cool' },
    },
    2: {
      afterTurnId: { show: true, turnId: 3, emojiId: 'tw_tomato_default' },
      afterOpponentGetsKilled: { show: true, emojiId: 'tw_tomato_default' },
      afterOpponentHome: { show: true, emojiId: 'tw_egg_default' },
    },
    emojiOrder: {
      Emojis: [
        'sm_laugh',
        'sm_cool',
        'sm_cheeky',
        'sm_sleepy',
        'sm_evil',
        'sm_angry',
        'sm_cry',
        'sm_happy',
        'sm_relief',
        'sm_ouch',
        'sm_shocked',
        'sm_anxious',
      ],
      Throwables: [
        'tw_tomato_default',
        'tw_laddoo_default',
        'tw_knife_default',
        'tw_cannon_default',
        'tw_egg_default',
        'tw_flower_default',
        'tw_balloon_default',
        'tw_kudos_default',
      ],
    },
  },
  assetView: { versionId: versionOf('app/emoji/assets.zip') },
};
