import { KovError } from '@/core/records';

/** The bank's answer if it leaves an order to another user of the company, who has to sign it too. */
export interface MissingSignature {
  mensagemCliente: string;
  numeroPendencia: string;
}

/**
 * Reads that part of an answer. An empty one means that the bank has carried out the order, but a number alone is enough for a
 * pendency.
 */
export function pendencyIn({
  mensagemCliente,
  numeroPendencia = '',
}: Partial<MissingSignature> = {}): MissingSignature | undefined {
  if (!mensagemCliente && !/[1-9]/.test(String(numeroPendencia))) return undefined;
  return { mensagemCliente: mensagemCliente || 'Outra pessoa da empresa precisa assinar em “Pendências”.', numeroPendencia };
}

/** Marks the error that such an answer becomes. */
export const AWAITS_COLLEAGUE = 'AWAITS_COLLEAGUE';

export const leftToColleague = ({ mensagemCliente }: MissingSignature) =>
  new KovError('Falta uma assinatura', { subject: mensagemCliente, codigoMensagem: AWAITS_COLLEAGUE, nothingDone: true });

export const awaitsColleague = ({ codigoMensagem }: Partial<KovError>) => codigoMensagem === AWAITS_COLLEAGUE;
