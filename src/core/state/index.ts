export { type Scope, scopedStore } from './scoped-store';
