import { obr } from '../shared/operations';

/** What a slip costs on the day on which it is to be paid. */
export interface PricedBill {
  codigoBarra: string;
  nomeBeneficiario: string;
  dataPagamento: string;
  valorDocumento: number;
  valorPagamento: number;
}

export const getBillByBarCode = obr.post<{ codigoBarraCobranca: string; codServico: string; data?: string }, PricedBill>(
  'v1/dda/boletos/dadosPagamento',
  { empty: 'Não foi possível consultar este boleto. Tente de novo.' },
);
