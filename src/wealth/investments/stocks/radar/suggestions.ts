import { isNo, Money } from '@/core/text';
import type { Suggestion } from './operations';

export interface BuyDataRequest {
  codigoTitulo: string;
  dataRecomendacao: string;
  numeroIdentificacao: number;
}

export const hasStops = ({ indicadorAcionamentoVenda }: Suggestion) => !isNo(indicadorAcionamentoVenda);

/** In cents. Prices can have more than two decimals, so only the total is rounded. */
export const totalOf = (quantity: number, price: number) => Money.cents(Number((quantity * price).toFixed(6)));
