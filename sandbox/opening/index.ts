export { ANALYSED_CPF, REFUSED_CPF } from './analysis';
export { openCustomer } from './customer';
export { fileOf, isPhoneReleased } from './file';
export { PRODUCTS, productOf } from './products';
export { allOpen, begin, cancel, describe, findOpen, requestOf, requestsOf } from './requests';
export { comeBack, finishTask, returnTask, skipTo, tasksOf } from './tasks';
