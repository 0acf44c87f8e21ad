export class KovError extends Error {  // everywhere
  constructor(message: string, fields?: Partial<KovError>);
  message: string;  // everywhere: what the customer reads (lines below)
  code: string;  // everywhere: HTTP status as text, or one of ERROR_CODES
  title: string;  // everywhere: the server's `error` alone
  subject?: string;  // the server's instruction, `providencia`
  errorCode?: string;  // everywhere
  errorSequential?: string | number;
  codigoMensagem?: string | number;
  static ERROR_CODES: { NETWORK_ERROR: "NETWORK_ERROR"; TIMEOUT: "TIMEOUT"; UNAUTHORIZED: "401" };  // everywhere
}
export function buildErrorMessage(error: unknown):
  { error?: string; providencia?: string; errorCode?: string; codigoMensagem?: string | number };
export const ErrorHandler: { init(appKey: string): void };  // everywhere
export function cleanErrorText(text: string, connectionText?: string): string;  // everywhere
export const CONECTION_ERROR: string;  // everywhere: also exported as ERROR_CONECTION
export const CONNECTION_ERROR_MESSAGE: string; export const TIMEOUT_ERROR_MESSAGE: string;
export const SESSION_ERROR_MESSAGE: string; export const GENERAL_ERROR_MESSAGE: string;

export {};
