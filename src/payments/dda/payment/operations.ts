import { obr } from '../shared/operations';

/** A slip with its price on the payment date. */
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
