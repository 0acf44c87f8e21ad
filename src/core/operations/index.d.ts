/*
 * Declares the types with which other code describes operations, logs customers in and handles
 * scanned codes. OperationRecord is both an interface and a constant, so its create function
 * returns what the type of the same name describes.
 */
import type { NavigationTypes, Navigation, NavigationRecord, open } from '@/core/navigation';

export interface OperationRecord { opr: string; rn: boolean; target: string; targetBundle: string;
  loginRequired: boolean; checkAuthorization?: boolean; params: object | [] }
export const OperationOpener: { Types: typeof NavigationTypes; navigate: typeof open };
export const OperationsDataSource: { getOperations(): Promise<OperationRecord[]>; clearOperationServiceCache(): Promise<void> };
/**
 * paramsJson is parsed into params. Text that is missing, malformed or holds no object, such as
 * '0', gives an empty list.
 */
export const OperationRecord: { create(rn: boolean, opr: string, targetBundle: string, target: string,
  loginRequired: boolean, checkAuthorization?: boolean, paramsJson?: string): OperationRecord };
export const CHECK_AUTHORIZATION: { YES: true; NO: false };
export const OPR_CODES: { pg: "pg"; payment: "payment"; pdfReader: "pdfReader"; tfc: "tfc" };
export const LoginEntryResolver: { ErrorMessages: Record<string, string>;
  performLogin(record: NavigationRecord, navigation: Navigation): Promise<true> };
/**
 * Members without a value count up from 1, so their order must match QrLinkCodeTypes.ts: PIX, the
 * twelfth, is 12.
 */
export enum QrLinkCodeTypes { KOVCODE_K1_K2 = 1, KOVCODE_NOVO_FORMATO_K1_K2, KOVCODE_TRANSACAO, LINK_AUTORIZACAO_DEBITO_AUTOMATICO,
  LINK_KOV, PAGAR_RECEBER, LINK_KOV_VARNE, LINK_TERNIO, LINK_SAQUE_MOVEL, LINK_ASSINATURA_ELETRONICA, OUTROS_LINKS_KOV,
  PIX, KOVCODE_TRANSACAO_PIX, LINK_BOLETOS, KOVCODE_V3, UNKOWN = 99 }
export class QRCodeType { type: QrLinkCodeTypes; value: string; constructor(type: QrLinkCodeTypes, value: string) }
export class QrCodeController { constructor(options: { successCallback: (code: string) => void });
  onQrCodeRead(text: string, finish: () => void): void }

export {};
