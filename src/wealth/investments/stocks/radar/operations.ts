import { listWith, withMembers } from '@/core/request';
import { isYes } from '@/core/text';
import { type Lot, type Stock, stocksIn, tsb } from '../shared/operations';

export interface Suggestion extends Stock {
  precoLimite: number;
  /** "N" if there are no stop orders. */
  indicadorAcionamentoVenda: string;
  dataRecomendacao: string;
  numeroRecomendacao: number;
  vigenciaTitulo?: string;
}

/** Shares that the customer has bought because of a suggestion. */
export interface Position extends Lot {
  /** "S" if the analysts suggest selling. */
  indicadorSugestaoVenda: string;
}

export const getRadar = tsb.get<void, { listaRecomendacoes?: Suggestion[]; listaPosicoes?: Position[] }>(
  'radar/v1/recomendacoes',
  // Shares that were already bought may also name their suggestion, but only those to buy have a limit price.
  { read: (answer) => ({ ...answer, listaRecomendacoes: listWith(answer, 'precoLimite') }) },
);

interface BuyData {
  /** Defaults to the price in the list. */
  valorRecomendacaoCompra?: number;
  valorStopGanho?: number;
  valorStopPerda?: number;
}

export const recomendationRequest = tsb.get<
  { dataRecomendacaoCompra: string; codigoTitulo: string; vigenciaTitulo: string; numeroIdentificador: number },
  BuyData,
  BuyData
>('radartrade/v2/recomendacoes/{dataRecomendacaoCompra}/{codigoTitulo}/{vigenciaTitulo}/{numeroIdentificador}/compraRadar', {
  empty: 'Não foi possível consultar esta sugestão.',
  read: withMembers({ valorStopGanho: /^valor.*(ganho|gain)/i, valorStopPerda: /^valor.*(perda|loss)/i }),
});

export const buySuggestion = tsb.post<
  { numeroIdentificador: number; codigoTitulo: string; quantidade: number; valorLimite: number },
  Partial<Lot>
>('radartrade/v2/recomendacoes/compra', { signed: true, mayBeEmpty: true });

export const getProfitability = tsb.get<void, { rentabilidadeDozeMeses?: number }>('radartrade/v1/profitability');

/** Months are "MM/YYYY", oldest first. */
export const getLastMonthsProfitability = tsb.get<void, { listaRentabilidades?: { mes: string; rentabilidade: number }[] }>(
  'radar/v1/rentabilidade',
);

type Ended = Stock & { dataRecomendacao: string; percentualResultado?: number };

/** The first request lists suggestions without stop orders, the second those with stop orders. */
export const getSugestionHistory = tsb.get<void, Ended[], object>('radartrade/v1/suggestion-history', { read: stocksIn<Ended> });
export const getRecomendationHistoric = tsb.post<{ quantidadeMeses: number }, Ended[], object>(
  'radar/v1/recomendacoes/historico',
  { read: stocksIn<Ended> },
);

type Strategy = { strategyCod: number };
const NOTIFICATION = 'notificacao/v1/{strategyCod}';
/** The answer contains nothing but the indicator. Only the bank knows its name. */
export const getStatusNotification = tsb.get<Strategy, { isOn: boolean }, Record<string, string>>(NOTIFICATION, {
  read: (answer) => ({ isOn: Object.values(answer).some(isYes) }),
});
export const activateNotification = tsb.put<Strategy, object>(NOTIFICATION, { mayBeEmpty: true });
export const deactivateNotification = tsb.delete<Strategy, object>(NOTIFICATION, { mayBeEmpty: true });
