import { crashReports } from '../services/crashReports';

/** Something that ends and begins anew while the app runs on, and all that is kept for as long. */
export class Lifetime {
  private readonly endings = new Set<() => void>();
  private readonly renewals: (() => void)[] = [];
  private ends = 0;

  /** A record that is as new after each end. Name every field, and read it from here each time. */
  createResettable<Fields extends object>(create: () => Fields): Fields {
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

  /** Tells later whether there has been no end since. */
  createCurrentCheck(): () => boolean {
    const begun = this.ends;
    return () => this.ends === begun;
  }

  /** Answers what the work does; where an end comes first, nobody hears of it any more. */
  async settleUnlessEnded<Value>(work: Promise<Value>): Promise<Value> {
    const goesOn = this.createCurrentCheck();
    await Promise.allSettled([work]);
    return goesOn() ? work : new Promise(() => {});
  }

  /** Whatever fails, the rest ends too. */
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
