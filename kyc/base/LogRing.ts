import { attempt, keyValueStore } from '@device/store/storage';
import { uuid } from '@device/tools/uuid';

const SIZE = 30;

/** A stretch of the ring, and where it ends. */
export interface Batch {
  records: object[];
  end: number;
}

/**
 * The latest records of a log, kept on the device until they have been sent. Positions only grow;
 * a record lies in the slot that the remainder names.
 */
export class LogRing {
  #oldest = 0;
  #next = 0;

  constructor(readonly key: string) {}

  get #currentKey() {
    return `CURR_${this.key}_IDX`;
  }

  get #backKey() {
    return `BACK_${this.key}_IDX`;
  }

  /** Goes on where an earlier run of the app has left off. */
  async open(): Promise<void> {
    const stored = await attempt(() => keyValueStore.getMany([this.#backKey, this.#currentKey]));
    const [oldest = 0, next = 0] = (stored ?? []).map(([, text]) => Number(text) || 0);
    this.#oldest = oldest;
    this.#next = next < oldest ? next + SIZE : next;
  }

  get pending(): number {
    return this.#next - this.#oldest;
  }

  /**
   * When the ring is full, the oldest record makes room. By its id the collector knows a record that
   * comes twice, as after an end of the app between the sending and the note that it was sent.
   */
  add(record: object): void {
    const slot = this.#slot(this.#next);
    this.#next += 1;
    if (this.pending === SIZE) {
      this.#oldest += 1;
    }
    this.#keep([slot, JSON.stringify({ ...record, recordId: uuid() })]);
  }

  /** All that waits to be sent, oldest first. A slot that can't be read is passed over. */
  async read(): Promise<Batch> {
    const end = this.#next;
    const slots = Array.from({ length: this.pending }, (_, index) =>
      this.#slot(this.#oldest + index),
    );
    const stored = await keyValueStore.getMany(slots);
    return { end, records: stored.flatMap(([, text]) => parse(text)) };
  }

  /** To call when a batch was sent. Meanwhile newer records may have pushed its oldest out. */
  release({ end }: Batch): void {
    this.#oldest = Math.max(this.#oldest, end);
    this.#keep();
  }

  #slot(position: number): string {
    return `${this.key}_${position % SIZE}`;
  }

  /** In one go, so that no restart finds a record without its position. */
  #keep(...record: [slot: string, text: string][]): void {
    void attempt(() =>
      keyValueStore.setMany([
        ...record,
        [this.#backKey, String(this.#oldest % SIZE)],
        [this.#currentKey, String(this.#next % SIZE)],
      ]),
    );
  }
}

function parse(text: string | null): object[] {
  try {
    return text ? [JSON.parse(text)] : [];
  } catch {
    return [];
  }
}
