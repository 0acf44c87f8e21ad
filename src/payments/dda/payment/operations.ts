import type { Bill } from '../bills/operations';
import { obr } from '../shared/operations';

interface Price {
  /** The best date, if that was asked for. */
  dataPagamento?: string;
  valorPagamento: number;
}

/** Slips are paid by their bar code. */
export interface PricedBill extends Price, Pick<Bill, 'nomeCedente' | 'valorDocumento'> {
  dataPagamento: string;
  codigoBarra: string;
}

export const getBillByBarCode = obr.post<{ codigoBarraCobranca: string; codServico: string; data?: string }, Price>(
  'v1/dda/boletos/dadosPagamento',
  { empty: 'Não foi possível consultar este boleto. Tente de novo.' },
);
