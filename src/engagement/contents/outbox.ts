import { type BrokerMessage, type EngagementSession, perSession } from '../session';

const KEPT = 100;

/** For messages that mustn't get lost: if there is no connection, they are sent in order after the next one is made. */
export const outboxOf = perSession((session: EngagementSession) => {
  let kept: (() => void)[] = [];
  session.onConnection((connected) => {
    if (connected) for (const again of kept.splice(0)) again();
  });
  return async function send<P>(to: BrokerMessage<P>, payload: NoInfer<P>) {
    if (!(await session.pullTo(to, payload)) && !session.connected) kept = [...kept, () => void send(to, payload)].slice(-KEPT);
  };
});
