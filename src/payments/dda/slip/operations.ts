import type { Recognition } from '../shared/constants';
import { obr } from '../shared/operations';

/** All that the bank knows of one slip. */
export interface BillDetail {
  numeroUnicoServicoEletronico: number;
  siglaSistemaOrigem: string;
  linhaDigitavel?: string;
  nomeCedente: string;
  /** CPF or CNPJ, as it is written. */
  documentoCedente?: string;
  nomeSacado?: string;
  documentoSacado?: string;
  nomeSacadorAvalista?: string;
  nomeBancoEmissor?: string;
  valorDocumento: number;
  dataVencimento: string;
  situacaoObrigacao: number;
  textoEstadoObrigacao: string;
  indicadorAceiteObrigacao?: Recognition;
  valorDesconto?: number;
  dataLimiteDesconto?: string;
  valorAbatimento?: number;
  /** What has come on top by today, the rate, and from when it counts. */
  valorJuros?: number;
  percentualJuros?: number;
  dataJuros?: string;
  valorMulta?: number;
  percentualMulta?: number;
  dataMulta?: string;
}

type SlipKeys = Pick<BillDetail, 'numeroUnicoServicoEletronico' | 'siglaSistemaOrigem'>;

const empty = 'Não foi possível consultar este boleto. Tente de novo.';

/** The list of bills and that of obligations each know a slip by a key of their own. */
export const getBillDetail = obr.post<{ chaveOBR: string }, BillDetail>('v1/dda/boletos/detalhar', { empty });
export const getObligationDetail = obr.post<SlipKeys, BillDetail>('v1/dda/obrigacoespagador/detalhar', { empty });

export const acceptRefuse = obr.post<SlipKeys & { indicadorAceiteObrigacao: Recognition }, { comprovante?: string }>(
  'v1/dda/obrigacoespagador/aceitar-recusar',
  { mayBeEmpty: true },
);
