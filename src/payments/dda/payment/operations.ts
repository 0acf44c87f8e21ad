import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import type { TitleQuery } from '../../bills/company/operations';
import { calculateBankSlipOriginalDocumentValue, type TitlePrice } from '../../bills/company/price';
import type { Bill } from '../bills/operations';
import { obr } from '../shared/operations';

/** Slips are paid by their bar code. */
export interface PricedBill extends Pick<Bill, 'nomeCedente'> {
  codigoBarra: string;
  dataPagamento: string;
  valorPagamento: number;
}

const empty = 'Não foi possível consultar este boleto. Tente de novo.';

/** The bank prices slips as it does for companies. Without a date it suggests the best one. */
export const getBillByBarCode = obr.post<
  Pick<TitleQuery, 'codigoBarraCobranca' | 'codServico' | 'data'>,
  { dataSugerida?: string; valorPagamento: number; price: TitlePrice },
  Partial<TitlePrice> & { dataSugerida?: string }
>('v1/dda/boletos/dadosPagamento', {
  empty,
  read({ dataSugerida, valorDocumento, ...more }) {
    if (valorDocumento === undefined) throw new KovError(empty);
    const price = { valorDocumento, ...more };
    return { dataSugerida, valorPagamento: Money.reais(calculateBankSlipOriginalDocumentValue(price)), price };
  },
});
