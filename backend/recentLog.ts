/** Maximum size of all entries together, in characters of JSON. */
const MAX_KEPT = 20_000_000;

/**
 * Keeps the latest reports from apps for developers and tests. If the log is full, the oldest are
 * deleted.
 */
export class RecentLog<Value> {
  private readonly records = new Map<string, { value: Value; size: number }>();
  private size = 0;
  private added = 0;

  /** Adds an entry. An older entry with the same key is replaced. */
  add(value: Value, key = `#${this.added}`): void {
    this.added += 1;
    this.drop(key);
    const size = JSON.stringify(value).length;
    this.records.set(key, { value, size });
    this.size += size;
    for (const oldest of this.records.keys()) {
      if (this.size <= MAX_KEPT) {
        break;
      }
      this.drop(oldest);
    }
  }

  clear(): void {
    this.records.clear();
    this.size = 0;
  }

  get entries(): [string, Value][] {
    return [...this.records].map(([key, { value }]) => [key, value]);
  }

  get values(): Value[] {
    return [...this.records.values()].map(({ value }) => value);
  }

  private drop(key: string): void {
    this.size -= this.records.get(key)?.size ?? 0;
    this.records.delete(key);
  }
}
