import { type ServerMessage, writeFrame } from './frames';

/** A player's way to the table. */
export interface Connection {
  /** The name under which the player's app reaches this backend. */
  host?: string;
  send(frame: Uint8Array): void;
  /** A newer connection has taken the seat. */
  replaced(): void;
}

/**
 * The players who are in touch. A new connection takes the seat only once its player speaks over
 * it: on a bad line an attempt that the app gave up long ago may arrive after the one that counts.
 */
export class Connections {
  /** By user id, the newest last. */
  private readonly open = new Map<number, readonly Connection[]>();

  add(userId: number, connection: Connection): void {
    this.open.set(userId, [...this.of(userId), connection]);
  }

  drop(userId: number, connection: Connection): void {
    const others = this.of(userId).filter((other) => other !== connection);
    this.open.set(userId, others);
  }

  /** Whether the player may still speak over this connection; it then replaces all older ones. */
  activate(userId: number, connection: Connection): boolean {
    const all = this.of(userId);
    const place = all.indexOf(connection);
    if (place > 0) {
      this.open.set(userId, all.slice(place));
      for (const older of all.slice(0, place)) {
        older.replaced();
      }
    }
    return place >= 0;
  }

  sendToPlayer(userId: number, message: ServerMessage): void {
    this.sendToPlayers(message, (other) => other === userId);
  }

  sendToPlayers(message: ServerMessage, isMeant: (userId: number) => boolean): void {
    const frame = writeFrame(message);
    for (const [userId, connections] of this.open) {
      if (isMeant(userId)) {
        for (const connection of connections) {
          connection.send(frame);
        }
      }
    }
  }

  has(userId: number): boolean {
    return this.of(userId).length > 0;
  }

  hostOf(userId: number): string | undefined {
    return this.of(userId).at(-1)?.host;
  }

  private of(userId: number): readonly Connection[] {
    return this.open.get(userId) ?? [];
  }
}
