export { encodePath, HOST, HOST_CENTRALIZADOR } from './addresses';
export type { Answer } from './answer';
export { DraxelRequest } from './DraxelRequest';
export type { Headers, Method } from './exchange';
export { KovRequest } from './KovRequest';
export { KovRequestTimer } from './KovRequestTimer';
export { gateway, type Operation, type OperationRow, service } from './operation';
export { timeoutPromise } from './timeoutPromise';
export { KovServiceVersionManager } from './versioned-services';
