export { FIRST_CARD_ENDING } from '../samples';
export { ANALYSED_CPF, REFUSED_CPF } from './analysis';
export { creditOf, grantLimit, packageOf, virtualCardOf } from './card-rows';
export {
  BRANCH_REQUEST,
  beginCompany,
  COMPANY_PRODUCTS,
  companyFileOf,
  describeCompany,
  findCompanyRequest,
  MEI_CNPJ,
} from './company';
export { openCustomer } from './customer';
export { filesOf, RETURNED_DOCUMENT_CPF, refusalsOf } from './document-rows';
export { fileOf, isIdentified, isPhoneReleased } from './file';
export { PRODUCTS, productOf } from './products';
export { allOpen, applicantName, begin, cancel, describe, findOpen, isOpenTo, requestOf, requestsOf, userOf } from './requests';
export { keepsPasswords, signatureOf } from './signing-rows';
export { admit, comeBack, finishTask, returnTask, skipTo, tasksOf } from './tasks';
