/*
 * Declares the calls to the pension service for withdrawals, and the shapes of what goes out and
 * comes back. A simulation gives a number, the confirmation sends that number back with the
 * account and the amount, and the answer to it gives the number of the request. With the request's
 * number the screens load its details, ask whether it can still be cancelled, and cancel it. Where
 * an answer is wrapped or uses other field names, its read function unwraps it, so the screens
 * work with the plain values. Amounts here are in reais, unlike the cents of the draft.
 */
import { having, needed } from '@/core/request';
import { capitalizeFirst } from '@/core/text';
import { checkCount, pension } from '../shared/answers';
import type { OfPlan } from '../shared/operations';

/** The part of the withdrawal that is taxed at one rate. */
export interface TaxBand {
  textoNome: string;
  valorBruto: number;
  valorImposto: number;
  valorLiquido: number;
}

export type WithdrawalSimulation = {
  numeroSimulacao: number;
  numeroTipoTributacao: number;
  listaDetalhe?: TaxBand[];
  /** Days until another withdrawal is possible. */
  carenciaProxResgate: number;
} & Backgrounds;

type Backgrounds = { listaSaldoAliquota?: { textoNome: string; valorSaldo: number }[] };

interface Wish extends OfPlan {
  valorResgate: number;
  /** Defaults to taking the money from all funds in proportion. */
  listaFundo?: { id: number; valor: number }[];
}

export const simulationRequest = pension.post<Wish, WithdrawalSimulation>('v1/matriculas/{matricula}/resgate/simulacao', {
  // The order names the simulation.
  ...having('numeroSimulacao', 'Não foi possível simular o resgate. Tente de novo.'),
});

/**
 * The empty list comes first, so a list in the answer replaces it and an answer without the field
 * still gives a list.
 */
export const getDetailedBackgrounds = pension.get<OfPlan, Backgrounds>('v1/matriculas/{matricula}/saldo-por-aliquota', {
  read: (answer) => ({ listaSaldoAliquota: [], ...answer }),
});

export interface Contacts {
  listaEmails?: { email: string; indicadorPrincipal?: string }[];
  listaTelefonesBrasil?: { ddd: string; numero: string; indicadorPrincipal?: string }[];
}
export const getContacts = pension.get<void, Contacts>('v1/cliente/dados-contato');

export interface Savings {
  numeroContaCorrenteVinculado: number;
  numeroVariacao: number;
}
export const getSavings = pension.get<void, { listaPoupanca?: Savings[] }>('v1/cliente/poupancas');

/**
 * Gives a number of days, not a date, or undefined if the answer doesn't tell. writeCreditDays
 * accepts both.
 */
export const expectedCreditDate = pension.post<
  { numeroIdentificadorMatricula: string },
  number | undefined,
  { dadoConsultar?: { numeroQuantidadeDiaPrevisaoCredito?: number } }
>('v1/resgate/previsao-credito', { read: (answer) => answer.dadoConsultar?.numeroQuantidadeDiaPrevisaoCredito });

export interface WithdrawalBody {
  numeroSimulacao: number;
  numeroMatricula: string;
  textoConta?: number;
  /**
   * Also a string, because a calculated check digit can be X.
   */
  textoDigitoConta?: number | string;
  textoEmail: string;
  textoTelefoneRegiao: string;
  textoTelefone: string;
  /**
   * 1 is the current account and 2 is savings. With 2, textoConta holds the variation of the
   * savings account instead of an account number.
   */
  numeroTipoConta: 1 | 2;
  /**
   * 1 if nothing stays in the plan, 2 for a part of it.
   */
  codigoTipoComando: 1 | 2;
  valorResgate: number;
}

export interface RequestElement {
  numeroIdentificadorSolicitacao: number;
  textoDataPrevisaoCredito: string;
}

export const confirmWithdrawnRequest = pension.post<
  WithdrawalBody,
  RequestElement,
  {
    respostaSolicitarDevolvido: { numeroIdentificadorSolicitacaoDevolvido: number; dataPrevisaoCreditoDevolvido: string };
  }
>('v3/resgate/confirmar', {
  signed: true,
  // Renames the fields to those of RequestElement, so that a fresh confirmation and an entry of
  // the list can open the same screens.
  read(answer) {
    const accepted = needed(answer.respostaSolicitarDevolvido);
    return {
      numeroIdentificadorSolicitacao: accepted.numeroIdentificadorSolicitacaoDevolvido,
      textoDataPrevisaoCredito: accepted.dataPrevisaoCreditoDevolvido,
    };
  },
});

type Remainder = { textoNome: string; valorSaldo: number }[];
export const getWalletCompositionRequisition = pension.post<
  { numeroSimulacao: number },
  Remainder,
  { listaRespostaConsultar?: Remainder }
>('v1/resgate/composicao-carteira', {
  read: (answer) => answer.listaRespostaConsultar ?? [],
});

/**
 * The keys are the service's own codes. Other code compares textoSituacao with these codes, so a
 * changed label here affects only what customers read.
 */
const SITUATIONS: Record<string, string | undefined> = {
  SOLICITADO: 'Em andamento',
  CREDITADO: 'Creditado',
  CANCELADO: 'Cancelado',
};
/** The bank may also have other situations. Customers then read its own word. */
export const situationOf = ({ textoSituacao }: WithdrawalRequest) => SITUATIONS[textoSituacao] ?? capitalizeFirst(textoSituacao);

/** If its number or the day of the credit is missing, only the list or the confirmation that led here has told it. */
interface RequestDetail extends Partial<RequestElement> {
  textoMatricula: string;
  textoNomePlano: string;
  textoSituacao: string;
  textoDataSolicitacao: string;
  valorBruto: number;
  valorImposto: number;
  valorLiquido: number;
  textoAgencia: string;
  textoConta: string;
  textoVariacao?: string;
}
/**
 * The number and the day of the credit are required again here. A detail alone doesn't satisfy
 * this type, so screens spread it over the element that they were opened with.
 */
export type WithdrawalRequest = RequestDetail & RequestElement;

export const listWithdrawalRequests = pension.get('v1/resgate/solicitacoes', {
  read: (answer: { listaSolicitacao?: WithdrawalRequest[] }) => answer.listaSolicitacao ?? [],
});

type Numbered = { numero: number };

export const detailRequestedRedemptionRequest = pension.get<Numbered, RequestDetail, { retornoConsultar: RequestDetail }>(
  'v1/resgate/solicitacoes/{numero}',
  { check: checkCount, read: (answer) => answer.retornoConsultar },
);

/** "N" if the request can't be cancelled any more. */
export const checkPermissionCancelRequest = pension.get<Numbered, string, { textoRespostaConsultar: string }>(
  'v1/resgate/solicitacoes/{numero}/permissao-cancelamento',
  { check: checkCount, read: (answer) => answer.textoRespostaConsultar },
);

type Cancellation = { numeroAutenticacao?: string };

/**
 * The authentication number is optional, so a cancellation without one still counts as done.
 */
export const saveCancelRequisition = pension.post<
  { numeroIdentificadorSolicitacao: number; numeroMatricula: string },
  Cancellation
>('v1/resgate/cancelar', { signed: true, mayBeEmpty: true });
