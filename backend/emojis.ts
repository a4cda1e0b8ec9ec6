import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Returns a hash of the emoji archive. The app downloads the archive again when this version
 * changes.
 */
function versionOf(file: string): string {
  const archive = readFileSync(join(__dirname, '../public', file));
  return createHash('md5').update(archive).digest('hex').slice(0, 8);
}

/**
 * Emoji settings in the remote configuration. The app has defaults for those that are missing here.
 */
export const emojiConfig = {
  emojisEnabled: true,
  enableAcrossAllTemplates: true,
  ftuxConfig: {
    // Events after which the buttons for emojis (1) and for throwables (2) attract the player's
    // attention.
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
