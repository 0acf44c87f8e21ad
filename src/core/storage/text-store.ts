/** A place where texts are stored by key. */
export interface TextStore {
  get(key: string): Promise<string | null>;
  put(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** The main key of pictures that can be downloaded again. */
export const PICTURES = 'pictures';

const last = new Map<string, Promise<unknown>>();

/** Runs tasks with the same key one after the other, in the order of the calls. */
export function oneAtATime<T>(key: string, task: () => Promise<T>): Promise<T> {
  const result = (last.get(key) ?? Promise.resolve()).then(task, task);
  const forget = () => {
    if (last.get(key) === result) last.delete(key);
  };
  last.set(key, result);
  result.then(forget, forget);
  return result;
}
