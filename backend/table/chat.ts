const LONGEST = 300;
/** Milliseconds between two emojis of one player. */
const PAUSE = 300;

/** Keeps a player from flooding the others, and from speaking in their names. */
export class Chat {
  private readonly lastSaid = new Map<number, number>();

  allows(userId: number, msg: string, now: number): boolean {
    const isTooSoon = now - (this.lastSaid.get(userId) ?? 0) < PAUSE;
    if (isTooSoon || msg.length > LONGEST || !isOwnEmoji(msg, userId)) {
      return false;
    }
    this.lastSaid.set(userId, now);
    return true;
  }
}

function isOwnEmoji(msg: string, userId: number): boolean {
  try {
    const event = JSON.parse(msg);
    return event?.fromPlayerId === userId && typeof event.emoji?.id === 'string';
  } catch {
    return false;
  }
}
