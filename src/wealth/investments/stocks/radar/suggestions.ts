import { Money } from '@/core/text';
import { INVESTED } from '../../shared/queries';
import { getRadar, type Suggestion } from './operations';

export const radarQuery = { queryKey: [INVESTED, 'radar'], queryFn: () => getRadar() };

export interface BuyDataRequest {
  codigoTitulo: string;
  dataRecomendacao: string;
  numeroIdentificacao: number;
}

export const hasStops = ({ indicadorAcionamentoVenda }: Suggestion) => indicadorAcionamentoVenda !== 'N';

/** In cents. Prices can have more than two decimals, so only the total is rounded. */
export const totalOf = (quantity: number, price: number) => Money.cents(Number((quantity * price).toFixed(6)));
