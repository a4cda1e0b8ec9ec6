const LONGEST = 300;
/** Milliseconds between two emojis of one player. */
const PAUSE = 300;
/** And how many he may send in a while. */
const MOST = 8;
const WHILE = 10_000;

export interface EmojiEvent {
  fromPlayerId: number;
  emoji: { id: string; type: number };
  toPlayerId: number | null;
}

/** Keeps a player from flooding the others, and from speaking in their names. */
export class Chat {
  private readonly said = new Map<number, number[]>();

  /** What the others may hear; nothing where the player may not say it. */
  allowed(userId: number, msg: string, now: number): EmojiEvent | undefined {
    const recent = (this.said.get(userId) ?? []).filter((time) => now - time < WHILE);
    const isTooSoon = now - (recent.at(-1) ?? 0) < PAUSE || recent.length >= MOST;
    const event = isTooSoon || msg.length > LONGEST ? undefined : ownEmoji(msg, userId);
    if (event) {
      this.said.set(userId, [...recent, now]);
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
