export const EventBus: {
  publish(topic: string, data?: unknown): void;  // everywhere
  subscribe(topic: string, owner: object | string, callback: (data: any) => void): () => void;  // everywhere
  unsubscribe(topic: string, owner: object | string): void;  // everywhere
};
export const LIRRA_CONSTANTS: Record<string, string>;  // everywhere: the topics below, by their names
export const HomeUpdater: { updateHome(): void };  // publishes UPDATE_HOME_DATA
export const LazyRequestController: { setLazyMode(mode: string, on: boolean): void };
export function lazyWrapper(load: () => void, mode: string): () => void;  // "HomeLazyMode"; gives the remover

export {};
