import { EngagementSession, holdSession } from './session';

/** What begins with every session, before it connects. */
const PARTS: ((session: EngagementSession) => unknown)[] = [];

/** Opens a session in the place of the one before. */
export function mirvoConnect(usuarioLogado: boolean): EngagementSession {
  const session = new EngagementSession(usuarioLogado);
  holdSession(session);
  for (const start of PARTS) session.attempt(() => start(session));
  session.connect();
  return session;
}
