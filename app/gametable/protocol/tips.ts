import { gameLifetime } from '@app/store/table/currentGame';
import type { Tip } from './processors';

class Queue<Item> {
  private items: Item[] = [];

  enqueue(item: Item): void {
    this.items.push(item);
  }

  dequeue(): Item | undefined {
    return this.items.shift();
  }

  clear(): void {
    this.items = [];
  }

  get length(): number {
    return this.items.length;
  }
}

/** Tips from the server that have not been shown yet. A full state clears the queue. */
export const tipsQueue = new Queue<Tip>();

gameLifetime.onEnd(() => tipsQueue.clear());
