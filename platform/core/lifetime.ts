import { crashReports } from '@device/services/crashReports';

/** Something that ends and begins anew while the app runs on, and all that is kept for as long. */
export class Lifetime {
  private readonly endings = new Set<() => void>();
  private readonly renewals: (() => void)[] = [];

  /** A record that is as new after each end. Name every field, and read it from here each time. */
  keep<Fields extends object>(create: () => Fields): Fields {
    const fields = create();
    this.renewals.push(() => Object.assign(fields, create()));
    return fields;
  }

  /**
   * Runs at each end, in no order to rely on, while the records still hold what they held; until the
   * answered function is called.
   */
  onEnd(work: () => void): () => void {
    this.endings.add(work);
    return () => this.endings.delete(work);
  }

  /** Answers what the work does; where an end comes first, nobody hears of it any more. */
  async within<Value>(work: Promise<Value>): Promise<Value> {
    let hasEnded = false;
    const stop = this.onEnd(() => {
      hasEnded = true;
    });
    await Promise.allSettled([work]);
    stop();
    return hasEnded ? new Promise(() => {}) : work;
  }

  /** Whatever fails, the rest ends too. */
  end(): void {
    for (const step of [...this.endings, ...this.renewals]) {
      try {
        step();
      } catch (error) {
        crashReports.captureException(error, { from: 'lifetime' });
      }
    }
  }
}

/** What belongs to the player who is signed in ends with his sign-out. */
export const playerLifetime = new Lifetime();
