export { HOST, HOST_CENTRALIZADOR, HOST_OSTREL } from './addresses';
export { type Answer, doneWithoutContent, hasContent, readJson } from './answer';
export { onBankChange } from './changes';
export { DraxelRequest } from './DraxelRequest';
export { checkEffect, type Effect } from './effect';
export { asOrder, uniqueId } from './exchange';
export { readableError } from './failures';
export { having, needed, telling } from './having';
export { inLogin } from './inLogin';
export { addInterceptor, type Interceptor } from './interceptors';
export { KovRequest } from './KovRequest';
export {
  failsWith,
  gateway,
  listOrNothing,
  mayFindNothing,
  type Operation,
  type OperationOptions,
  service,
  templateServer,
  unitsAbroad,
  withoutMci,
} from './operation';
export { newestFirst, sortedBy } from './sorting';
export { timeoutPromise } from './timeoutPromise';
export { KovServiceVersionManager } from './versioned-services';
