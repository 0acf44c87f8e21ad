import { callEach } from './call-each';

type Callback = (data: any) => void;
type Owner = object | string;

const topics = new Map<string, Map<Owner, Callback>>();
const waiting: (() => void)[] = [];
let delivering = false;

/**
 * Messages between parts of the application that don't know each other. If a callback publishes something, it is delivered only
 * after the current message has reached everybody, so the order of subscription never matters.
 */
export const EventBus = {
  publish(topic: string, data?: unknown) {
    const subscribers = topics.get(topic);
    if (!subscribers) return;
    const calls = [...subscribers.keys()].map((owner) => () => subscribers.get(owner)?.(data));
    waiting.push(() => callEach(topic, calls));
    if (delivering) return;
    delivering = true;
    for (let deliver = waiting.shift(); deliver; deliver = waiting.shift()) deliver();
    delivering = false;
  },

  /** Each owner has one callback per topic, so subscribing again replaces it. Returns a function that unsubscribes. */
  subscribe(topic: string, owner: Owner, callback: Callback): () => void {
    const subscribers = topics.get(topic) ?? new Map<Owner, Callback>();
    topics.set(topic, subscribers);
    subscribers.set(owner, callback);
    return () => {
      if (subscribers.get(owner) === callback) subscribers.delete(owner);
    };
  },

  unsubscribe(topic: string, owner: Owner) {
    topics.get(topic)?.delete(owner);
  },
};
