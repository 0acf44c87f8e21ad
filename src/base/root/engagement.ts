import { type Activity, addActivityListener } from '@/core/ports';
import { currentLogin, KovUser } from '@/core/user';
import { checkPilot, engineSettings } from '@/engagement/pilot';

const HOME_COMES_FIRST = 1500;
const REMEMBERED = 30;

/** Starts the engagement engine for each customer who has it. It ends by itself, with the login. */
export function followEngagement(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** What the customer has done so far, until the engine listens itself. */
  let missed: Activity[] | undefined = [];

  async function start() {
    const settings = engineSettings();
    const login = currentLogin();
    const engine = checkPilot(settings, true) && (await import('@/engagement').catch(() => undefined));
    if (login.isOver) return;
    timer = undefined;
    if (!engine) return;
    engine.checkConnection(settings, true, missed);
    missed = undefined;
  }

  // Every screen is a new chance: pilots may arrive late, and so may the engine's code.
  function schedule() {
    if (missed && KovUser.isUserLoggedIn()) timer ??= setTimeout(start, HOME_COMES_FIRST);
  }
  function reset() {
    clearTimeout(timer);
    timer = undefined;
    missed = [];
  }

  const stop = addActivityListener((activity) => {
    if (activity.kind === 'logout') return reset();
    if (!KovUser.isUserLoggedIn() || activity.kind === 'press') return;
    missed &&= [...missed, activity].slice(-REMEMBERED);
    if (activity.kind === 'login' || activity.kind === 'screen') schedule();
  });
  schedule();
  return () => {
    stop();
    reset();
  };
}
