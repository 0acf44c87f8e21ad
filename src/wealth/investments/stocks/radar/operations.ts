/*
 * Declares the requests of the Radar strategy and the shapes of their answers, all on the shared
 * `tsb` gateway. The screens call these constants and the sandbox answers the same ones, so a
 * changed type or path affects both sides. Some answers are reshaped by `read` before callers see
 * them: histories become plain arrays, and the notification flag becomes a boolean.
 */
import { having } from '@/core/request';
import { isYes } from '@/core/text';
import { type Lot, type Stock, tsb } from '../shared/operations';

/**
 * The code, the date and the number together are what the list passes on to the buy screen.
 */
export interface Suggestion extends Stock {
  precoLimite: number;
  /** "N" if there are no stop orders. */
  indicadorAcionamentoVenda: string;
  dataRecomendacao: string;
  numeroRecomendacao: number;
  vigenciaTitulo: string;
}

/** Shares that the customer has bought because of a suggestion. */
export interface Position extends Lot {
  /** "S" if the analysts suggest selling. */
  indicadorSugestaoVenda: string;
}

/**
 * Either list can be absent from the answer, so callers need a fallback for both.
 */
export const getRadar = tsb.get<void, { listaRecomendacoes?: Suggestion[]; listaPosicoes?: Position[] }>(
  'radar/v1/recomendacoes',
);

interface BuyData {
  /** The limit of the order. */
  valorRecomendacaoCompra: number;
  /**
   * Both stops are absent for a suggestion without stop orders.
   */
  valorStopGanho?: number;
  valorStopPerda?: number;
}

/**
 * The parameter names must match the placeholders in the path.
 */
export const recomendationRequest = tsb.get<
  { dataRecomendacaoCompra: string; codigoTitulo: string; vigenciaTitulo: string; numeroIdentificador: number },
  BuyData
>(
  'radartrade/v2/recomendacoes/{dataRecomendacaoCompra}/{codigoTitulo}/{vigenciaTitulo}/{numeroIdentificador}/compraRadar',
  having('valorRecomendacaoCompra', 'Não foi possível consultar esta sugestão.'),
);

/**
 * The answer may be empty, hence `Partial<Lot>`: callers can't count on a quantity or a total.
 */
export const buySuggestion = tsb.post<
  { numeroIdentificador: number; codigoTitulo: string; quantidade: number; valorLimite: number },
  Partial<Lot>
>('radartrade/v2/recomendacoes/compra', { signed: true, mayBeEmpty: true });

export const getProfitability = tsb.get<void, { rentabilidadeDozeMeses: number }>('radartrade/v1/profitability');

/** Months are "MM/YYYY", oldest first. */
export const getLastMonthsProfitability = tsb.get<void, { listaRentabilidades?: { mes: string; rentabilidade: number }[] }>(
  'radar/v1/rentabilidade',
);

/**
 * A negative `percentualResultado` is a loss.
 */
type Ended = Stock & { dataRecomendacao: string; percentualResultado: number };
type History = { listaHistorico?: Ended[] };
/**
 * A missing list becomes an empty one, so the history screen can read its length without a check.
 */
const read = ({ listaHistorico = [] }: History) => listaHistorico;

/** The first request lists suggestions without stop orders, the second those with stop orders. */
export const getSugestionHistory = tsb.get<void, Ended[], History>('radartrade/v1/suggestion-history', { read });
export const getRecomendationHistoric = tsb.post<{ quantidadeMeses: number }, Ended[], History>(
  'radar/v1/recomendacoes/historico',
  { read },
);

type Strategy = { strategyCod: number };
/**
 * One path serves three requests, and the method decides: GET reads the setting, PUT turns it on
 * and DELETE turns it off.
 */
const NOTIFICATION = 'notificacao/v1/{strategyCod}';
export const getStatusNotification = tsb.get<Strategy, { isOn: boolean }, { indicadorNotificacao: string }>(NOTIFICATION, {
  read: ({ indicadorNotificacao }) => ({ isOn: isYes(indicadorNotificacao) }),
});
export const activateNotification = tsb.put<Strategy, object>(NOTIFICATION, { mayBeEmpty: true });
export const deactivateNotification = tsb.delete<Strategy, object>(NOTIFICATION, { mayBeEmpty: true });
