import { KovUser } from './KovUser';

const A_MINUTE = 60_000;

/** Calls back at most `delay` after midnight in Brasília, if the app stays open. Returns the function that ends this. */
export function onNewDay(callback: () => void, delay = A_MINUTE): () => void {
  let day = KovUser.serverNow().toDateString();
  const timer = setInterval(() => {
    const today = KovUser.serverNow().toDateString();
    if (today === day) return;
    day = today;
    callback();
  }, delay);
  return () => clearInterval(timer);
}
