import { KovUser } from './KovUser';

const PAUSE = 60_000;

/** Calls back soon after midnight in Brasília, if the app stays open. Returns the function that ends this. */
export function onNewDay(callback: () => void): () => void {
  let day = KovUser.serverNow().toDateString();
  const timer = setInterval(() => {
    const today = KovUser.serverNow().toDateString();
    if (today === day) return;
    day = today;
    callback();
  }, PAUSE);
  return () => clearInterval(timer);
}
