import type { EmojiEvent } from './chat';
import { type Chance, chanceOf } from './dice';
import type { Clock } from './gameClock';
import type { Match } from './match';
import { type Move, type Player, playing } from './rules';

const FACE = 1;
const THROWN = 2;

const KIND = /flower|kudos|laddoo/;
/** What computers say, and how often in ten times. */
const ANSWERS = {
  pleased: { often: 8, emojis: ['sm_happy', 'sm_cheeky', 'tw_kudos', 'tw_flower'] },
  hit: { often: 8, emojis: ['sm_angry', 'sm_ouch', 'sm_laugh', 'tw_tomato', 'tw_balloon'] },
  killed: { often: 6, emojis: ['sm_cry', 'sm_angry', 'sm_shocked', 'tw_egg', 'tw_tomato'] },
  killing: { often: 4, emojis: ['sm_evil', 'sm_cool', 'sm_laugh'] },
} as const;

/** Lets the computers talk, so that who plays alone meets what others would say to him. */
export class ComputerEmojis {
  private readonly chance: Chance;

  constructor(
    private readonly match: Match,
    private readonly clock: Clock,
    private readonly say: (event: EmojiEvent) => void,
  ) {
    this.chance = chanceOf(`${match.battle.seed ?? match.battle.battleId} talk`);
  }

  onEmoji({ fromPlayerId, emoji, toPlayerId }: EmojiEvent): void {
    if (toPlayerId !== null) {
      const mood = KIND.test(emoji.id) ? 'pleased' : 'hit';
      this.answer(this.match.playerOf(toPlayerId), mood, fromPlayerId);
    }
  }

  onMove(mover: Player, { killed }: Move): void {
    for (const { victim } of killed) {
      this.answer(victim, 'killed', mover.userId);
      this.answer(mover, 'killing', victim.userId);
    }
  }

  private answer(player: Player | undefined, mood: keyof typeof ANSWERS, to: number): void {
    const { often, emojis } = ANSWERS[mood];
    if (!player?.isComputer || this.chance(10) >= often) {
      return;
    }
    const id = emojis[this.chance(emojis.length)] ?? emojis[0];
    const isThrown = id.startsWith('tw_');
    this.clock.after(1300 + this.chance(1200), () => {
      if (this.match.phase === 'running' && playing(this.match.players).includes(player)) {
        this.say({
          fromPlayerId: player.userId,
          emoji: isThrown ? { id: `${id}_default`, type: THROWN } : { id, type: FACE },
          toPlayerId: isThrown ? to : null,
        });
      }
    });
  }
}
