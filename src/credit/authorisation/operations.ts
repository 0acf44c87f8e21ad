import { gateway } from '@/core/request';

const cdc = gateway('cdc');
const terms = { empty: 'Erro ao carregar termos de responsabilidade.' };

/** "S" once the customer has agreed to the general terms. */
export interface Adhesion {
  indicadorAssinaturaContrato: string;
}
export const getAdhesionContractStatus = cdc.post<void, Adhesion>('v1/contratoAdesao/consultar', terms);
export const acceptGeneralClauses = cdc.post('v1/contratoAdesao/aceitar', { mayBeEmpty: true });
export const getGeneralClauses = cdc.post<void, { listaTextoTermo?: object[] }>('v1/contratoAdesao/clausulas', terms);

/** The general terms as a PDF in Base64. */
export const adhesionContractGetGeneralClauses = cdc.post<void, string, { base64Documento: string }>(
  'v1/contratoAdesao/clausulasPdf',
  { ...terms, read: ({ base64Documento }) => base64Documento },
);

export const QUESTION_KEYS = {
  TEXT_BACEN4790: 'TEXTO_BACEN4790',
  QUESTION_DEBIT_INSTALLMENTS: 'PERGUNTA_DEBITO_PARCELAS',
  QUESTION_SPECIAL_CHECK: 'PERGUNTA_CHEQUE_ESPECIAL',
  QUESTION_DUE_OBLIGATIONS: 'PERGUNTA_OBRIGACOES_VENCIDAS',
};
export interface PaymentQuestions {
  /** Keyed by the values of `QUESTION_KEYS`. Questions that are missing here aren't asked. */
  textoPerguntas: Record<string, string | undefined>;
}
const questions = { empty: 'Erro ao consultar texto sobre forma de pagamento.' };
export const getPaymentQuestions = cdc.post<{ codigoLinhaCredito: number; ehPoupador: string }, PaymentQuestions>(
  'v1/texto_perguntas_sobre_forma_pagamento/consultar',
  questions,
);
export const getPaymentQuestionsV2 = cdc.post<{ codigoLinhaCredito: number }, PaymentQuestions>(
  'v2/texto_perguntas_sobre_forma_pagamento/consultar',
  questions,
);
