export { recogniseCode } from './codeForms';
export { LoginEntryResolver } from './LoginEntryResolver';
export { CHECK_AUTHORIZATION, OPR_CODES, OperationRecord } from './OperationRecord';
export { OperationsDataSource } from './OperationsDataSource';
export { QRCodeType, QrLinkCodeTypes } from './QrLinkCodeTypes';
