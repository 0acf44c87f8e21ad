import { KovError } from '@/core/errors';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import type { CardRequest, ClientCheck, PensionClient } from './operations';

const NOT_FOR_SAVINGS =
  'Não permitido para Conta Poupança.\n\n Em caso de dúvidas entre em contato com a central de relacionamentos Rodudoz.';
const NOT_ACCEPTED = 'Não é possível contratar um plano agora. Fale com a Central de Atendimento Rodudoz.';

/** The checks before any sale. Fails if the customer can't buy a plan. */
export async function admit(check: () => Promise<ClientCheck>): Promise<ClientCheck> {
  if (KovUser.isContaPoupanca()) throw new KovError(NOT_FOR_SAVINGS);
  const client = await check();
  if (!isYes(client.indicadorConformidade)) throw new KovError(NOT_ACCEPTED);
  return client;
}

/** Customers who pay taxes abroad or work as the bank's agent can only buy a plan at a branch. */
export const needsBranch = ({ indicadorFatca, indicadorCorrespondente }: ClientCheck) =>
  isYes(indicadorFatca) || isYes(indicadorCorrespondente);

export const cardRequestOf = (client: PensionClient, codigoTipoRota: 1 | 2): CardRequest => ({
  numeroFlagFuncionarioKov: isYes(client.indicadorFuncionarioKovara) ? 1 : 2,
  codigoTipoRota,
  textoFlagPrivate: client.indicadorPrivate,
  textoFlagInvestidorQualificado: 'N',
});
