import type { KovError } from './KovError';

/** The code with which the bank says that it leaves an order to another user of the company, who has to sign it too. */
export const AWAITS_COLLEAGUE = 'AGUARDA_ASSINATURA';

export const awaitsColleague = ({ codigoMensagem }: Partial<KovError>) => codigoMensagem === AWAITS_COLLEAGUE;
