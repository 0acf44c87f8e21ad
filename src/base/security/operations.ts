import { KovError } from '@/core/errors';
import { lasting } from '@/core/query';
import { gateway, listOrNothing, mayFindNothing, service } from '@/core/request';
import type { ScreenTexts } from './alert/ServerTextScreen';
import type { CardAnswer, CardOption } from './questions/card-chain';
import type { OtherQuestion } from './questions/other-chain';
import { NUMBER, SecurityFlowTexts } from './texts';
import type { Transaction } from './transactions/transactions';

const sgn = gateway('sgn');

/** The texts of the screen with this code. */
export const readScreenTexts = sgn.post<
  { codigoFicha: 0; codigoQuestionario: 0; codigoTransacaoFicha: 0; codigoTela: number; listaAlternativas: [] },
  ScreenTexts
>('v2/tela/consultar');

export interface DeviceEvent {
  codeAnalysis: string;
  deviceCode: string;
  deviceType: number;
  eventCode: number;
  observationText: string;
  treatmentCode: number;
}
export const insertEvent = sgn.post<DeviceEvent>('v2/eventDevice/insert', mayFindNothing);

export interface Closing {
  codigoFicha: string;
  /** One of `SecurityFlowTexts.VALUE`: whether it was fraud, according to the customer. */
  indicatorFraude: string;
}
export interface ClosingAnswer {
  codigoRetorno: number;
  mensagemRetorno?: string;
}
/** If the customer recognises the transaction, the bank carries it out. */
export const finishAnalysis = sgn.post<Closing, ClosingAnswer>('v2/encerramento/gravar', {
  changes: true,
  check({ codigoRetorno, mensagemRetorno }: ClosingAnswer) {
    const bankText = mensagemRetorno || undefined;
    const text = bankText ?? SecurityFlowTexts.ERROR_MESSAGE.ERROR_GENERAL;
    if (codigoRetorno !== NUMBER.SUCCESS) throw new KovError(text, { bankText, nothingDone: true });
  },
});

interface AnalysisCodes {
  analysisCode: number;
  eventCode: number;
  transactionCode: number;
}
/** The options of a question. Each contains the question's text. There may be none. */
export const findCardQuestion = sgn.post<AnalysisCodes & { numberOrderGroup: number }, CardOption[]>(
  'v2/questionario/cartao/consultar',
  listOrNothing,
);
export const findOtherQuestions = lasting(
  sgn.post<AnalysisCodes, { codeListQuestion: number; listQuestions?: OtherQuestion[] }>('v2/questionario/consultar'),
);
/** Stores the customer's answers, and returns the code of the next screen's texts. */
export const insertAnswers = sgn.post<
  AnalysisCodes & { listCardQuestion: (CardAnswer | object)[] },
  { inserted: boolean; numberScreen: number }
>('v2/questionario/gravar', { changes: true });

/** Blocks further transactions that the customer doesn't recognise. They go back as the bank has listed them. */
export const lockTransactions = sgn.post<
  { analysisCode: number; eventCode: number; deviceCode: string; listTransaction: Transaction[] },
  { numberScreen: number }
>('v2/transacao/bloquear', { changes: true });
/** Recent and scheduled entries of the account in use. Customers select them by their id, which the bank needn't send. */
export const findRecentTransactions = sgn.post<
  void,
  Transaction[],
  { listTransaction?: (Omit<Transaction, 'id'> & { id?: string })[] }
>('v2/transacao/listar', {
  read: ({ listTransaction = [] }) => listTransaction.map((each, place) => ({ id: `recent ${place}`, ...each })),
});

const savings = service('ServicoPoupanca');

export interface SavingsEntry {
  /** "D" is a debit, "C" a credit. */
  indicadorValor: string;
  textoHistorico: string;
  valorLancamento: number;
  /** "DD/MM/YYYY" */
  dataLancamento: string;
}
export const findSavingsVariations = savings.post<void, number[], { listaVariacao?: number[] }>('variacoes', {
  read: ({ listaVariacao = [] }) => listaVariacao,
});
export const findSavingsEntries = savings.post<{ variacao: number }, SavingsEntry[], { listaLancamento?: SavingsEntry[] }>(
  'lancamentos',
  { read: ({ listaLancamento = [] }) => listaLancamento },
);
