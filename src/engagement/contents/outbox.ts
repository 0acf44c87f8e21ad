import { type EngagementSession, type Message, perSession } from '../session';

const KEPT = 100;

/** Sends what must not get lost: without a connection it leaves with the next one, in its order. */
export const outboxOf = perSession((session: EngagementSession) => {
  let kept: (() => void)[] = [];
  session.onConnection((connected) => {
    if (connected) for (const again of kept.splice(0)) again();
  });
  return async function send<P>(to: Message<P>, payload: NoInfer<P>) {
    if (!(await session.pullTo(to, payload)) && !session.connected) kept = [...kept, () => void send(to, payload)].slice(-KEPT);
  };
});
