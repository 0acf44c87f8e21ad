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
export { RETURNED_DOCUMENT_CPF, refusalsOf } from './document-rows';
export { fileOf, filesOf, isIdentified, isPhoneReleased } from './file';
export { PRODUCTS, productOf } from './products';
export {
  allOpen,
  anyRequestOf,
  applicantName,
  begin,
  cancel,
  describe,
  earlyRequestOf,
  findOpen,
  isOpenTo,
  requestOf,
  requestsOf,
  toldName,
  userOf,
} from './requests';
export { keepsPasswords, signatureOf } from './signing-rows';
export { admit, comeBack, finishTask, returnTask, skipTo, tasksOf } from './tasks';
