const MAX_MESSAGE_LENGTH = 300;
const MIN_INTERVAL_MS = 300;
/** Emojis that a player may send within PERIOD_MS. */
const MAX_EMOJIS = 8;
const PERIOD_MS = 10_000;

export interface EmojiEvent {
  fromPlayerId: number;
  emoji: { id: string; type: number };
  toPlayerId: number | null;
}

/** Refuses emojis if a player sends too many, or sends them in another player's name. */
export class EmojiFilter {
  private readonly sentTimes = new Map<number, number[]>();

  /**
   * Returns the emoji in a message and counts it for the limits. Returns undefined if it must not
   * be sent.
   */
  accept(userId: number, msg: string, now: number): EmojiEvent | undefined {
    const recent = (this.sentTimes.get(userId) ?? []).filter((time) => now - time < PERIOD_MS);
    const isTooSoon = now - (recent.at(-1) ?? 0) < MIN_INTERVAL_MS || recent.length >= MAX_EMOJIS;
    const event = isTooSoon || msg.length > MAX_MESSAGE_LENGTH ? undefined : ownEmoji(msg, userId);
    if (event) {
      this.sentTimes.set(userId, [...recent, now]);
    }
    return event;
  }
}

function ownEmoji(msg: string, userId: number): EmojiEvent | undefined {
  try {
    const event = JSON.parse(msg);
    const isOwn = event?.fromPlayerId === userId && typeof event.emoji?.id === 'string';
    return isOwn ? event : undefined;
  } catch {
    return undefined;
  }
}
