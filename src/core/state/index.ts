export { type Scope, scopedStore } from './scoped-store';
export { useAfter } from './useAfter';
