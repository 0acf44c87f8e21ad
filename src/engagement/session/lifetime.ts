export type Stop = () => void;

/** Timers and listeners that are stopped together. Each method returns a function that stops one earlier. */
export class Lifetime {
  isClosed = false;
  private readonly endings = new Set<Stop>();

  constructor(private readonly onFailure: (problem: unknown) => void) {}

  /** Calls `end` when this closes, or immediately if it's already closed. */
  onClose(end: Stop): Stop {
    const stop = () => void (this.endings.delete(stop) && end());
    this.endings.add(stop);
    if (this.isClosed) stop();
    return stop;
  }

  after(milliseconds: number, job: () => void): Stop {
    const timer = setTimeout(() => {
      stop();
      this.attempt(job);
    }, milliseconds);
    const stop = this.onClose(() => clearTimeout(timer));
    return stop;
  }

  every(milliseconds: number, job: () => void): Stop {
    const timer = setInterval(() => this.attempt(job), milliseconds);
    return this.onClose(() => clearInterval(timer));
  }

  /** Errors in the engine must never reach the customer or stop the next job. */
  attempt(job: () => unknown): void {
    try {
      const result = job();
      if (result instanceof Promise) result.catch(this.onFailure);
    } catch (problem) {
      this.onFailure(problem);
    }
  }

  close(): void {
    this.isClosed = true;
    for (const stop of [...this.endings].reverse()) this.attempt(stop);
  }
}
