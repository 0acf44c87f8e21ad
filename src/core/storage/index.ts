export { customerSecrets, forgetCustomerSecrets } from './customerSecrets';
export { forgetEntries } from './forgetEntries';
export { KovAsyncStorage } from './KovAsyncStorage';
export { type CategoriesMode, PreferencesPersistenceAS } from './PreferencesPersistenceAS';
export { type Codec, json, persisted, plain } from './persisted';
export { QelParametersPersistenceAS } from './QelParametersPersistenceAS';
export { PICTURES } from './text-store';
