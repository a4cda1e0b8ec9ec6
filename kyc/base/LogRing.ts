import { keyValueStore, nullOnFailure } from '@device/store/storage';
import { uuid } from '@device/tools/uuid';

const SIZE = 30;

/** Records to upload, and the position after the last of them. */
export interface Batch {
  records: object[];
  end: number;
}

/**
 * Ring buffer on the device for log records that haven't been uploaded yet. Positions only grow; a
 * record is stored in slot `position % SIZE`. The ring holds at most SIZE - 1 records: the stored
 * positions are also modulo SIZE, so a full ring would look empty after a restart.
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

  /** Restores the positions that were saved when the app last ran. */
  async open(): Promise<void> {
    const stored = await nullOnFailure(() =>
      keyValueStore.getMany([this.#backKey, this.#currentKey]),
    );
    const [oldest = 0, next = 0] = (stored ?? []).map(([, text]) => Number(text) || 0);
    this.#oldest = oldest;
    this.#next = next < oldest ? next + SIZE : next;
  }

  get pending(): number {
    return this.#next - this.#oldest;
  }

  /**
   * Replaces the oldest record if the ring is full. Each record gets an id, so that the log server
   * can recognise duplicates: if the app is closed between an upload and `release`, the records are
   * uploaded again.
   */
  add(record: object): void {
    const slot = this.#slot(this.#next);
    this.#next += 1;
    if (this.pending === SIZE) {
      this.#oldest += 1;
    }
    this.#keep([slot, JSON.stringify({ ...record, recordId: uuid() })]);
  }

  /** Returns all pending records, oldest first. Unreadable records are left out. */
  async read(): Promise<Batch> {
    const end = this.#next;
    const slots = Array.from({ length: this.pending }, (_, index) =>
      this.#slot(this.#oldest + index),
    );
    const stored = await keyValueStore.getMany(slots);
    return { end, records: stored.flatMap(([, text]) => parse(text)) };
  }

  /** Removes a batch that was uploaded. `add` may already have replaced some of its records. */
  release({ end }: Batch): void {
    this.#oldest = Math.max(this.#oldest, end);
    this.#keep();
  }

  #slot(position: number): string {
    return `${this.key}_${position % SIZE}`;
  }

  /** Saves the record and both positions in one write, so that they always fit together. */
  #keep(...record: [slot: string, text: string][]): void {
    void nullOnFailure(() =>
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
