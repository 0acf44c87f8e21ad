import { create } from 'zustand';
import type { EngagementSession } from './EngagementSession';

const held = create<{ session?: EngagementSession }>(() => ({}));

/** Undefined before the engine has started, and for customers who can't use it. */
export const currentSession = () => held.getState().session;
export const useSession = () => held((state) => state.session);

/** Makes this the current session until it closes. */
export function holdSession(session: EngagementSession): void {
  currentSession()?.close();
  held.setState({ session });
  session.onClose(() => held.setState({ session: undefined }));
}

/** Creates something once per session: `const chatsOf = perSession((session) => new Chats(session))`. */
export function perSession<T>(create: (session: EngagementSession) => T): (session: EngagementSession) => T {
  const made = new WeakMap<EngagementSession, T>();
  return (session) => {
    if (!made.has(session)) made.set(session, create(session));
    return made.get(session) as T;
  };
}
