export { late, untilLoaded } from './late';
export { type Scope, scopedStore } from './scoped-store';
export { useAfter } from './useAfter';
