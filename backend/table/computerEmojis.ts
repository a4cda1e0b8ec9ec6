import { type RandomInteger, seededRandom } from './dice';
import type { EmojiEvent } from './emojiFilter';
import type { Clock } from './gameClock';
import type { Match } from './match';
import { type Move, type Player, playersInGame } from './rules';

const SMILEY = 1;
const THROWABLE = 2;

const FRIENDLY = /flower|kudos|laddoo/;
/** Emojis with which a computer player reacts, and in how many of ten cases. */
const REPLIES = {
  pleased: { often: 8, emojis: ['sm_happy', 'sm_cheeky', 'tw_kudos', 'tw_flower'] },
  hit: { often: 8, emojis: ['sm_angry', 'sm_ouch', 'sm_laugh', 'tw_tomato', 'tw_balloon'] },
  killed: { often: 6, emojis: ['sm_cry', 'sm_angry', 'sm_shocked', 'tw_egg', 'tw_tomato'] },
  killing: { often: 4, emojis: ['sm_evil', 'sm_cool', 'sm_laugh'] },
} as const;

/**
 * Makes computer players react to emojis and captured pawns, so that a single player sees emojis,
 * too.
 */
export class ComputerEmojis {
  private readonly chance: RandomInteger;

  constructor(
    private readonly match: Match,
    private readonly clock: Clock,
    private readonly sendEmoji: (event: EmojiEvent) => void,
  ) {
    this.chance = seededRandom(`${match.battle.seed ?? match.battle.battleId} talk`);
  }

  onEmoji({ fromPlayerId, emoji, toPlayerId }: EmojiEvent): void {
    if (toPlayerId !== null) {
      const reason = FRIENDLY.test(emoji.id) ? 'pleased' : 'hit';
      this.answer(this.match.playerOf(toPlayerId), reason, fromPlayerId);
    }
  }

  onMove(mover: Player, { killed }: Move): void {
    for (const { victim } of killed) {
      this.answer(victim, 'killed', mover.userId);
      this.answer(mover, 'killing', victim.userId);
    }
  }

  private answer(player: Player | undefined, reason: keyof typeof REPLIES, to: number): void {
    const { often, emojis } = REPLIES[reason];
    if (!player?.isComputer || this.chance(10) >= often) {
      return;
    }
    const id = emojis[this.chance(emojis.length)] ?? emojis[0];
    const isThrown = id.startsWith('tw_');
    this.clock.after(1300 + this.chance(1200), () => {
      if (this.match.phase === 'running' && playersInGame(this.match.players).includes(player)) {
        this.sendEmoji({
          fromPlayerId: player.userId,
          emoji: isThrown ? { id: `${id}_default`, type: THROWABLE } : { id, type: SMILEY },
          toPlayerId: isThrown ? to : null,
        });
      }
    });
  }
}
