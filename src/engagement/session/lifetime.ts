export type Stop = () => void;

/** Timers and listeners that end together. Each gives the function that ends it earlier. */
export class Lifetime {
  isClosed = false;
  private readonly endings = new Set<Stop>();

  constructor(private readonly onFailure: (problem: unknown) => void) {}

  /** Runs `end` at the close, or at once when that has been. */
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

  /** Nothing that goes wrong in the engine may reach the customer, or keep the next job from running. */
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
