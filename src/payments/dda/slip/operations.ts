import type { Recognition } from '../shared/constants';
import { obr } from '../shared/operations';

const empty = 'Não foi possível consultar este boleto. Tente de novo.';

export const getBillDetail = obr.post<{ chaveOBR: string }, { linhaDigitavel: string; nomeSacadorAvalista?: string }>(
  'v1/dda/boletos/detalhar',
  { empty },
);

/** The bank's terms for a slip. All other facts are only in the list. */
export interface ObligationDetail {
  emmitingBank?: string;
  discount?: number;
  reduction?: number;
  /** Interest: the current amount, the monthly percentage, and the date on which it starts. */
  fees?: number;
  feesPerc?: number;
  feesDate?: string;
  fines?: number;
  finesPerc?: number;
  finesDate?: string;
}

export const getObligationDetail = obr.post<{ idServiceNumber: number; originSystem: string }, ObligationDetail>(
  'v1/dda/obrigacoespagador/detalhar',
  { empty },
);

interface Answer {
  numeroUnicoServicoEletronico: number;
  siglaSistemaOrigem: string;
  indicadorAceiteObrigacao: Recognition;
}

export const acceptRefuse = obr.post<Answer, { comprovante?: string }>('v1/dda/obrigacoespagador/aceitar-recusar', {
  mayBeEmpty: true,
});
