export { openCustomer } from './customer';
export { PRODUCTS, productOf } from './products';
export { begin, cancel, describe, findOpen, requestOf, requestsOf } from './requests';
export { finishTask, returnTask, skipTo, tasksOf } from './tasks';
