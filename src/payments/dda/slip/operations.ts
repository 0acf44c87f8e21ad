import type { Recognition } from '../shared/constants';
import { obr } from '../shared/operations';

/** All details of a slip. */
export interface BillDetail {
  numeroUnicoServicoEletronico: number;
  siglaSistemaOrigem: string;
  linhaDigitavel?: string;
  nomeCedente: string;
  /** Formatted CPF or CNPJ. */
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
  /** The current amount, the percentage, and the date on which it starts. */
  valorJuros?: number;
  percentualJuros?: number;
  dataJuros?: string;
  valorMulta?: number;
  percentualMulta?: number;
  dataMulta?: string;
}

type SlipKeys = Pick<BillDetail, 'numeroUnicoServicoEletronico' | 'siglaSistemaOrigem'>;

const empty = 'Não foi possível consultar este boleto. Tente de novo.';

/** The two lists identify slips by different keys. */
export const getBillDetail = obr.post<{ chaveOBR: string }, BillDetail>('v1/dda/boletos/detalhar', { empty });
export const getObligationDetail = obr.post<SlipKeys, BillDetail>('v1/dda/obrigacoespagador/detalhar', { empty });

export const acceptRefuse = obr.post<SlipKeys & { indicadorAceiteObrigacao: Recognition }, { comprovante?: string }>(
  'v1/dda/obrigacoespagador/aceitar-recusar',
  { mayBeEmpty: true },
);
