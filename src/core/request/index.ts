export { HOST, HOST_CENTRALIZADOR, HOST_OSTREL } from './addresses';
export {
  type Answer,
  completed,
  doneWithoutContent,
  fileNamed,
  hasContent,
  identifiersIn,
  inOrder,
  listIn,
  listNamed,
  listWith,
  newestFirst,
  recordIn,
  textNamed,
  tidy,
  tidyJson,
  withMembers,
  withText,
} from './answer';
export { onBankChange } from './changes';
export { DraxelRequest } from './DraxelRequest';
export { having, havingList, havingText, type MayLack, needed } from './having';
export { inLogin } from './inLogin';
export { addInterceptor, type Interceptor } from './interceptors';
export { KovRequest } from './KovRequest';
export { KovRequestTimer } from './KovRequestTimer';
export { type Kinds, readKinds, withKinds } from './kinds';
export { mayRepeat } from './lostChanges';
export type { Headers, Method } from './message';
export {
  failsWith,
  gateway,
  type Operation,
  type OperationRow,
  type Path,
  service,
  type Tells,
  templateServer,
  unitsAbroad,
  withoutMci,
} from './operation';
export { pendencyOf } from './pendency';
export type { Texts } from './texts';
export { timeoutPromise } from './timeoutPromise';
export { KovServiceVersionManager } from './versioned-services';
export type { Doubtful } from './yes-no';
