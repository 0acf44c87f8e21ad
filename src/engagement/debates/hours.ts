import { DateUtil } from '@/core/date';
import { isNo } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Debate } from './operations';

const CHECK_EVERY = 1000;
/** The pause between requests if the bank doesn't answer. */
const ASK_EVERY = 30_000;

interface Watcher {
  /** The latest data about the debate. */
  debate(): Debate;
  /** Loads the debate again. */
  refresh(): Promise<void>;
  setClosed(isClosed: boolean): void;
}

export const isUnattended = (debate: Debate) => isNo(debate.indicadorAtendimentoAberto);

/**
 * Opens and closes a debate according to its hours. At closing time it asks the bank, which may have extended them. Returns a
 * function that stops this.
 */
export function watchHours({ debate, refresh, setClosed }: Watcher): () => void {
  let nextAsking = 0;
  const timer = setInterval(() => void check().catch(() => {}), CHECK_EVERY);
  const stop = () => clearInterval(timer);

  async function check() {
    const { abertura, fechamento } = debate();
    const time = DateUtil.format(KovUser.serverNow(), 'HH:mm:ss');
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
