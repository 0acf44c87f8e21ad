export const CONNECTION_ERROR_MESSAGE = 'Aconteceu um problema de conexão com nosso app, tente mais tarde.';
export const TIMEOUT_ERROR_MESSAGE = 'O banco demorou demais para responder. Confira sua conexão e tente de novo.';
export const SESSION_ERROR_MESSAGE = 'Seu acesso expirou. Entre novamente para continuar.';
/** It mustn't name what has failed: that may be a small part of a screen about a payment that has succeeded. */
export const GENERAL_ERROR_MESSAGE = 'Algo não funcionou agora. Tente novamente mais tarde.';
/** After a refusal without a reason. */
export const REFUSED_MESSAGE = 'O banco não aceitou o pedido. Tente novamente mais tarde.';
/** For signed requests: asking the customer to try again could carry out the operation twice. */
export const UNKNOWN_OUTCOME_MESSAGE =
  'Não recebemos a resposta do banco. Confira se a operação foi concluída antes de tentar de novo.';
/**
 * After a fault in the application itself. The customer may just have confirmed a payment, which the bank has carried out before the
 * fault.
 */
export const FAULT_MESSAGE =
  'Algo deu errado. Se você confirmou uma operação, veja se ela foi concluída antes de tentar de novo.';
/** Shown in place of the server's technical messages about its own connections. */
export const CONECTION_ERROR = 'Estamos trabalhando para que você possa utilizar o aplicativo Kov o mais rápido possível.';
export { CONECTION_ERROR as ERROR_CONECTION };
