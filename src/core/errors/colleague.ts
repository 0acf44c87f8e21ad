import { KovError } from '@/core/records';

/** The bank's answer if it leaves an order to another user of the company, who has to sign it too. */
export interface Pendency {
  mensagemCliente: string;
  numeroPendencia: string;
}

/** Marks the error that such an answer becomes. */
export const AWAITS_COLLEAGUE = 'AWAITS_COLLEAGUE';

export const leftToColleague = ({ mensagemCliente }: Pendency) =>
  new KovError('Falta uma assinatura', { subject: mensagemCliente, codigoMensagem: AWAITS_COLLEAGUE, nothingDone: true });

export const awaitsColleague = ({ codigoMensagem }: Partial<KovError>) => codigoMensagem === AWAITS_COLLEAGUE;
