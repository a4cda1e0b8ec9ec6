import { gameLifetime } from '@app/store/table/currentGame';
import type { Tip } from './processors';

/** First in, first out. Take from it only while `length` is above 0. */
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

/** Tips of the server that wait for the banner; emptied with every new state of the table. */
export const tipsQueue = new Queue<Tip>();

gameLifetime.onEnd(() => tipsQueue.clear());
