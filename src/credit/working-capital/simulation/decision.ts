import { KovError } from '@/core/errors';
import { isNo, isYes, Money } from '@/core/text';
import { contractingRequest, type Draft } from '../draft';
import {
  getClientActiveAutorization,
  getPreTerm,
  type Permission,
  requestContractingExternalCannel,
  validateContractingPermission,
} from '../operations';

const DEFAULT_ERROR = 'Não foi possível seguir com a contratação. Tente de novo mais tarde ou fale com sua agência.';

/**
 * The only `codigoProximoProcedimento` with which the journey continues in the app. The bank doesn't say what the others mean, so
 * the message names no reason.
 */
const FORMALISE = 2;
const AT_THE_BRANCH = 'Esta contratação não pode continuar pelo aplicativo. Fale com sua agência para saber o próximo passo.';

function reOfferIn(permission: Permission): NonNullable<Draft['reOffer']> {
  const { valorDisponivelContratacao = 0, numeroSimulacaoGarantiaNovo = 0, listaOcorrencia: [first] = [] } = permission;
  if (valorDisponivelContratacao > 0 && numeroSimulacaoGarantiaNovo > 0)
    return { amount: Money.cents(valorDisponivelContratacao), guaranteeSequencialNumber: numeroSimulacaoGarantiaNovo };
  throw new KovError([first?.textoOcorrencia, first?.textoSugestaoProcedimento].filter(Boolean).join('\n') || DEFAULT_ERROR);
}

/** Asks the bank for its decision. Returns a proposal or a lower offer, or fails with a message for the customer. */
export async function decide(draft: Draft, simulateCode: number): Promise<Partial<Draft>> {
  const permission = await validateContractingPermission({ numeroSimulacaoCredito: simulateCode });
  if (isNo(permission.indicadorContratacaoPermitido)) return { reOffer: reOfferIn(permission) };

  const decision = await requestContractingExternalCannel(contractingRequest(draft, simulateCode));
  if (decision.codigoProximoProcedimento !== FORMALISE) throw new KovError(AT_THE_BRANCH);

  const { indicadorAutorizado } = await getClientActiveAutorization();
  const termString = isYes(indicadorAutorizado) ? undefined : (await getPreTerm()).textoPreTermo;
  return { proposalNumber: decision.numeroPropostaAnalisado, isUnsigned: true, termString };
}
