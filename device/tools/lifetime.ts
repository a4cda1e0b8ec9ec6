import { crashReports } from '../services/crashReports';

/**
 * A period that ends and starts again while the app keeps running, such as the time in which a player
 * is signed in. Resets the data that belongs to the period, and lets callers ignore results that arrive
 * after its end.
 */
export class Lifetime {
  private readonly endings = new Set<() => void>();
  private readonly renewals: (() => void)[] = [];
  private ends = 0;

  /**
   * Returns the object that `create` returns, and resets its fields after each end. `create` has to set
   * every field, also to undefined. Read the fields from the object each time instead of copying them.
   */
  createResettable<Fields extends object>(create: () => Fields): Fields {
    const fields = create();
    this.renewals.push(() => Object.assign(fields, create()));
    return fields;
  }

  /**
   * Calls `work` at each end, before the objects are reset, until the returned function is called.
   * Don't rely on the order of these calls.
   */
  onEnd(work: () => void): () => void {
    this.endings.add(work);
    return () => this.endings.delete(work);
  }

  /** Returns a function that returns true until the next end, and false after it. */
  createCurrentCheck(): () => boolean {
    const endsBefore = this.ends;
    return () => this.ends === endsBefore;
  }

  /** Returns a promise that settles like `work`, or never if the period ends first. */
  async settleUnlessEnded<Value>(work: Promise<Value>): Promise<Value> {
    const isCurrent = this.createCurrentCheck();
    await Promise.allSettled([work]);
    return isCurrent() ? work : new Promise(() => {});
  }

  /** Ends the period and starts the next one. An error in one callback doesn't stop the others. */
  end(): void {
    this.ends += 1;
    for (const step of [...this.endings, ...this.renewals]) {
      try {
        step();
      } catch (error) {
        crashReports.captureException(error, { from: 'lifetime' });
      }
    }
  }
}
