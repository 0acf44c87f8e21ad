import { type Activity, addActivityListener } from '@/core/ports';
import { interactionsOf } from './contents/Interactions';
import { monitorOf } from './monitoring/Monitor';
import { checkPilot, type EngineSettings } from './pilot';
import { currentSession, EngagementSession, holdSession } from './session';
import { startChat } from './talk/start';

/** Started with every session, before it connects. */
const PARTS: ((session: EngagementSession) => unknown)[] = [startChat];

/** Opens a session and closes the previous one. `missed` is what the customer did before the session existed. */
export function mirvoConnect(usuarioLogado: boolean, missed: Activity[] = []): EngagementSession {
  const session = new EngagementSession(usuarioLogado);
  holdSession(session);
  for (const start of PARTS) session.attempt(() => start(session));

  const followers = [monitorOf(session), interactionsOf(session)];
  function notice(activity: Activity) {
    if (activity.kind === 'logout') session.close();
    else for (const follower of followers) session.attempt(() => follower.notice(activity));
  }
  missed.forEach(notice);
  session.onClose(addActivityListener(notice));
  session.connect();
  return session;
}

/** Opens, keeps or closes the session, depending on the settings and the login. Returns true if it opened one. */
export function checkConnection(settings: EngineSettings, loggedIn: boolean, missed?: Activity[]): boolean {
  const isWanted = settings.enabled && (loggedIn || settings.publicArea) && checkPilot(settings, loggedIn);
  if (!isWanted) currentSession()?.close();
  if (!isWanted || currentSession()?.shared.usuarioLogado === loggedIn) return false;
  mirvoConnect(loggedIn, missed);
  return true;
}
