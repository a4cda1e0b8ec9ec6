/** In characters of JSON. */
const MAX_KEPT = 20_000_000;

/** What apps have reported last, for developers and tests; older records make room for it. */
export class RecentLog<Value> {
  private readonly records = new Map<string, { value: Value; size: number }>();
  private size = 0;
  private added = 0;

  /** A second record of the same key takes the place of the first. */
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
