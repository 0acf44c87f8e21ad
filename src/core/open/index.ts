export { OperationOpener } from './OperationOpener';
export { navigate, open } from './open';
