export { EventBus } from './bus';
export { callEach } from './call-each';
export { HomeUpdater, LIRRA_CONSTANTS } from './topics';
export { whenIdle } from './when-idle';
