import { DateUtil } from '@/core/date';
import type { Debate } from './operations';

const CHECK_EVERY = 1000;
/** While the bank doesn't answer. */
const ASK_EVERY = 30_000;

interface Watcher {
  /** As last told. */
  debate(): Debate;
  /** Brings that up to date. */
  refresh(): Promise<void>;
  setClosed(isClosed: boolean): void;
}

export const isUnattended = (debate: Debate) => debate.indicadorAtendimentoAberto === 'N';

/** Closes and opens a debate with its hours. At closing time the bank has the last word. Gives the way to stop. */
export function watchHours({ debate, refresh, setClosed }: Watcher): () => void {
  let nextAsking = 0;
  const timer = setInterval(() => void check().catch(() => {}), CHECK_EVERY);
  const stop = () => clearInterval(timer);

  async function check() {
    const { abertura, fechamento } = debate();
    if (!abertura || !fechamento) return;
    const time = DateUtil.format(new Date(), 'HH:mm:ss');
    if (isUnattended(debate())) {
      if (time < abertura || time >= fechamento) return;
      stop();
      setClosed(false);
      await refresh();
    } else if (time >= fechamento && Date.now() >= nextAsking) {
      nextAsking = Number.POSITIVE_INFINITY;
      await refresh().finally(() => {
        nextAsking = Date.now() + ASK_EVERY;
      });
      if (isUnattended(debate())) setClosed(true);
      else stop();
    }
  }
  return stop;
}
