export { encodePath, HOST, HOST_CENTRALIZADOR } from './addresses';
export { type Answer, hasContent } from './answer';
export { DraxelRequest } from './DraxelRequest';
export { KovRequest } from './KovRequest';
export { KovRequestTimer } from './KovRequestTimer';
export type { Headers, Method } from './message';
export { gateway, type Operation, type OperationRow, service, withoutMci } from './operation';
export { timeoutPromise } from './timeoutPromise';
export { KovServiceVersionManager } from './versioned-services';
