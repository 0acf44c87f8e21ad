import { type Activity, addActivityListener } from '@/core/ports';
import { currentLogin, KovUser } from '@/core/user';

const HOME_COMES_FIRST = 1500;
const REMEMBERED = 30;

/** Undefined for customers who don't have it. All of this is loaded here, because the application begins without it. */
async function findEngine() {
  const { checkPilot, engineSettings } = await import('@/engagement/pilot');
  const settings = engineSettings();
  return checkPilot(settings, true) ? { settings, ...(await import('@/engagement')) } : undefined;
}

/** Starts the engagement service after the login of each customer who has it. It stops at the logout. */
export function followEngagement(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The customer's activities so far, which are passed on once the service has started. */
  let missed: Activity[] | undefined = [];

  async function start() {
    const login = currentLogin();
    const found = await findEngine().catch(() => undefined);
    if (login.isOver) return;
    timer = undefined;
    if (!found) return;
    found.checkConnection(found.settings, true, missed);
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
