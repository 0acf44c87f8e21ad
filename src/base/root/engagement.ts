import { type Activity, addActivityListener } from '@/core/ports';
import { currentLogin, KovUser } from '@/core/user';
import { checkPilot, engineSettings } from '@/engagement/pilot';

const HOME_COMES_FIRST = 1500;
const REMEMBERED = 30;

/** Starts the engagement service after the login of each customer who has it. It stops at the logout. */
export function followEngagement(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The customer's activities so far, which are passed on once the service has started. */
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

  // Try at every new screen, because pilots and the service's code may arrive late.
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
