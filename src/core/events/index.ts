export { EventBus } from './bus';
export { callEach } from './call-each';
export { LazyRequestController, lazyWrapper } from './lazy';
export { HomeUpdater, LIRRA_CONSTANTS } from './topics';
export { whenIdle } from './when-idle';
