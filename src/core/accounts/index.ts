export * from '@/core/records/accounts';
export { AccountManagerPersistenceAS } from './AccountManagerPersistenceAS';
export { AccountUtil } from './AccountUtil';
export { dropBiometry } from './biometry';
export { find } from './find';
export { type AccountIdentity, identityOf, modeOf, personal, same } from './identity';
export { touch } from './last-access';
export * from './tables';
export { SIMPLE_HOME } from './widgets';
