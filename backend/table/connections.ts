import { type ServerMessage, writeFrame } from './frames';

/** A player's connection to the table. */
export interface Connection {
  /** Host by which the player's app reached the backend. */
  host?: string;
  send(frame: Uint8Array): void;
  /** Called when a newer connection of the player is used instead of this one. */
  replaced(): void;
}

/**
 * Open connections of the players at a table.
 *
 * A new connection only replaces the older ones when the player sends a message over it. On a bad
 * network, a connection attempt that the app has given up can arrive after the one that it uses.
 */
export class Connections {
  /** Connections by user id, the newest last. */
  private readonly open = new Map<number, readonly Connection[]>();

  add(userId: number, connection: Connection): void {
    this.open.set(userId, [...this.of(userId), connection]);
  }

  drop(userId: number, connection: Connection): void {
    const others = this.of(userId).filter((other) => other !== connection);
    this.open.set(userId, others);
  }

  /**
   * Returns whether the player may use this connection, and replaces all older ones. Called for
   * each message.
   */
  activate(userId: number, connection: Connection): boolean {
    const all = this.of(userId);
    const index = all.indexOf(connection);
    if (index > 0) {
      this.open.set(userId, all.slice(index));
      for (const older of all.slice(0, index)) {
        older.replaced();
      }
    }
    return index >= 0;
  }

  sendToPlayer(userId: number, message: ServerMessage): void {
    this.sendToPlayers(message, (other) => other === userId);
  }

  sendToPlayers(message: ServerMessage, isReceiver: (userId: number) => boolean): void {
    const frame = writeFrame(message);
    for (const [userId, connections] of this.open) {
      if (isReceiver(userId)) {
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
